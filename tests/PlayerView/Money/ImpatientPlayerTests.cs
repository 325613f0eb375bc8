/*
 * Presses keys, buttons and random places while gifts and chests open one after the other, and
 * expects the game to settle on the main screen with each reward given once. The stored
 * preferences set up all that waits before the game starts. The loop then pokes while any other
 * window is on top and only lets time pass when the main screen is. Afterwards the storages are
 * checked and the settings are opened, to see that the screen still reacts.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Profile.Settings;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Money;

public sealed class ImpatientPlayerTests
{
    /// <summary>
    /// Counts the quiet turns too, so it bounds the whole loop and not only the presses.
    /// </summary>
    private const int MostPokes = 400;

    private static readonly string[] buttons = ["ui/ID_TAKE", "ui/ID_YES", "ui/ID_OK", "lootboxes/ID_OPEN"];

    /// <summary>
    /// A gift for somebody who comes back, the gift of the day, and chests that pile up: whatever he presses meanwhile, it all ends on the
    /// main screen.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_presses_everything_at_any_moment_ends_on_the_main_screen_and_has_everything_once(int seed)
    {
        using FreshFolder folder = new();
        // The second day's gift was taken a full day ago, so the third is due: that is the 3 which
        // hasTaken looks for.
        long yesterday = MovedTime.today.ToUnixTimeSeconds() - 24 * 3600;
        using GameStage game = new(folder.path, toCity: true, before: preferences =>
        {
            preferences.SetInMap("collection_daily_bonus", "DBLD", "2");
            preferences.SetInMap("collection_daily_bonus", "DBLT", $"{yesterday}");
            preferences.SetInMap("collection_returners_gifts", "AGI", "THREE_DAYS");
            preferences.SetInMap("collection_lootboxes", "MYSTIC_CHEST_PA", "3");
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        // The seed fixes the whole row of presses, so a failure can be played again.
        Random whim = new(seed);
        int pokes = 0;
        for (float quiet = 0; quiet < 1.5f; )
        {
            // The main screen must stay on top with the town active for 1.5 s without a break,
            // about fifteen turns of .1 s. A window that opens late sets the count back to 0.
            quiet = Top() is IMetagameView && game.Services.Get<ICityBuilderStatusProvider>() is { activated: true } ? quiet + .1f : 0;
            if (Top() is IMetagameView)
                game.Run(.1f);
            else
                Poke(game, whim);
            Assert.True(++pokes < MostPokes, $"It never ends: {Top()}.");
            // Escape is among the presses and must not end in leaving the game.
            Assert.False(game.Stage.world.isQuitAsked);
        }
        ICurrencyRepository wallet = game.Services.Require<ICurrencyRepository>();
        bool hasTaken = game.Services.Require<IDailyBonusStorage>().lastDayNumber == 3; // or the back key has left the day's gift for later
        // Exactly 40 or nothing: a gift paid twice by a double click would give more.
        Assert.Equal(hasTaken ? 40 : 0, wallet.GetCurrencyAmount("res5"));
        Assert.Equal(0, game.Services.Require<IMysticLootboxesStorage>().GetOwedBonus("res2"));
        Assert.Empty(game.Services.Require<IReturnersGiftsStorage>().activeGiftId);
        Assert.False(game.Services.Require<IInputStatusProvider>().inputBlocked);
        game.Click("settings/ID_TITLE");
        game.RunUntil(() => Top() is SettingsView);
    }

    private static void Poke(GameStage game, Random whim)
    {
        // Upper bounds are exclusive: x goes from 200 to 1079 and y from 100 to 619. The place is
        // drawn even when it isn't used.
        Vector2 somewhere = new(whim.Next(200, 1080), whim.Next(100, 620));
        switch (whim.Next(6))
        {
            case 0:
                game.Stage.Press(Key.Escape);
                break;
            case 1:
                Click(game, somewhere);
                Click(game, somewhere);
                break;
            case 2:
                Click(game, somewhere);
                break;
            case 3 or 4:
                string wanted = buttons[whim.Next(buttons.Length)];
                if (game.Stage.FindButtons(wanted).FirstOrDefault() is not { } button)
                    break;
                // One to three clicks on the same button without any time between them, to catch
                // what is paid per click.
                for (int i = whim.Next(1, 4); i > 0; i--)
                    Click(game, button.sceneObject.rectangle.worldMiddle);
                break;
            default:
                game.Run(whim.NextSingle());
                break;
        }
    }

    /// <summary>
    /// Clicks, unless only the main screen is left: its buttons would lead the player away, and a second click may come when all else has
    /// closed.
    /// </summary>
    private static void Click(GameStage game, Vector2 place)
    {
        if (Top() is not IMetagameView)
            game.Stage.Click(place);
    }

    /// <summary>
    /// Null when no widget is on top, which doesn't count as the main screen, so the loop goes on
    /// poking.
    /// </summary>
    private static IWidget? Top() => ((IWidgetsStatusProvider)UIManager.main).topWidget;
}
