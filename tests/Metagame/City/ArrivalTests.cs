using Viruzurive.Core.Device;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

/// <summary>A player comes home, and everything that can wait for him there waits at once.</summary>
public sealed class ArrivalTests : IDisposable
{
    private const string Hurt = "ALDOUS",
        Statue = "StatueChampions",
        ArmyMessage = "default/ID_ENEMY_ARMY_APPEARED",
        StatueMessage = "default/ID_HERO_STATUE_UPGRADE_FINISHED";

    private static readonly string[] messages = [ArmyMessage, StatueMessage];

    private static readonly Vector2 besideAll = new(20, 20);

    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_waits_comes_one_after_the_other_and_then_the_town_begins(bool byBackKey)
    {
        using (GameStage game = Open())
        {
            game.RunUntil(() => IsActive(game));
            LetAllBeDue(game);
            game.Run(.1f);
        }
        Return(
            nameof(RewardsView),
            nameof(LootboxOpenAnimationView),
            nameof(DailyBonusView),
            nameof(HeroesLevelUpView),
            nameof(HeroesLevelUpView),
            nameof(BattleRegimeEndView),
            nameof(RewardsView),
            ArmyMessage,
            StatueMessage,
            nameof(QuestionDialog)
        );
        Return(ArmyMessage); // until he has met the army on the map

        void Return(params string[] expected)
        {
            using GameStage game = Open();
            int starts = 0,
                heals = 0;
            game.Services.Require<ICityBuilderStatusProvider>().OnStarted += () => starts++;
            game.Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).OnHeroHealStarted += _ => heals++;
            List<string> seen = [];
            while (!IsActive(game))
            {
                Assert.Equal((0, 0), (starts, heals));
                Assert.InRange(seen.Count, 0, 20);
                if (Top(game) is CityBuilderView or WaitDialog)
                    game.Run(.1f);
                else
                    seen.Add(Close(game, Top(game), byBackKey));
            }
            game.Run(2);
            if (seen.Count > 0)
                Assert.Equal((1, 1), (starts, heals)); // otherwise it began before anybody could listen
            Assert.IsType<CityBuilderView>(Top(game));
            // A chest may hold an item that the player has too many of; it is sold at once.
            seen.RemoveAll(text =>
                text.StartsWith(Translate(game, "default/ID_INVENTORY_SALE_INCOME").Split('{')[0], StringComparison.Ordinal)
            );
            seen.Remove(nameof(TooltipWidget)); // the mouse rests where the last window's button was
            Assert.Equal(
                expected,
                seen.Select(text =>
                    Array.Find(messages, id => text.StartsWith(Translate(game, id).Split('{')[0], StringComparison.Ordinal)) ?? text
                )
            );
        }
    }

    private static void LetAllBeDue(GameStage game)
    {
        int now = game.Services.Require<IClock>().gameTime;
        game.Services.Require<IReturnersGiftsStorage>().activeGiftId = "TEN_DAYS";
        game.Services.Require<IDailyBonusStorage>().lastTakeTime = now - 2 * 86400;
        IHero hero = game.Services.Require<IHeroesRepository>().unlockedUserHeroes.First();
        hero.experience = hero.GetPointsForLevel(hero.currentLevel + 2);
        ITowerStorage tower = game.Services.Require<ITowerStorage>();
        tower.firstTower = false;
        tower.freeEntranceUsedTime = now;
        tower.isTowerFinished = true;
        tower.achievedReward = "{'currency':{'silver':50}}";
        IWarmodeStorage map = game.Services.Require<IWarmodeStorage>();
        map.SetPendingSpawnedArmy(2, "TURNIP_LEVY");
        map.SetPendingSpawnedArmyTime(now - 10);
        ICityBuildingsStateStorage houses = game.Services.Require<ICityBuildingsStateStorage>();
        houses.SetGradeFor("Heal", 1);
        houses.SetInConstruction(Statue, true);
        houses.SetConstructionEnd(Statue, now - 5);
        game.Services.Require<IHeroesUnlocker>().Unlock(Hurt, 20); // as high as he may rise
        map.SetHeroHealth(Hurt, 1);
        ILootboxesRepository chests = game.Services.Require<ILootboxesRepository>();
        for (int i = 0; i < 30; i++)
            chests.AddPendingLootbox("IRON_CHEST");
    }

    /// <summary>
    /// Closes a window as a player would try to: with the back key or without, then with one button after the other, then with a click
    /// anywhere.
    /// </summary>
    /// <returns>The window that was closed: a message by its text, any other by its kind.</returns>
    private static string Close(GameStage game, Widget window, bool byBackKey)
    {
        string name = Name(window);
        game.Run(1);
        for (int i = 0; byBackKey && i < 2 && IsThere(); i++)
            Do(() => game.Stage.Press(Key.Escape));
        foreach (Button button in window.sceneObject.FindAll<Button>().ToArray())
            if (IsThere() && button.interactable)
                Do(() => game.Stage.Click(button.rectangle.worldMiddle));
        for (int i = 0; i < 2 && IsThere(); i++)
            Do(() => game.Stage.Click(besideAll));
        return name;

        bool IsThere() => Top(game) == window && Name(window) == name && window.state != State.Closed;

        void Do(Action action)
        {
            action();
            game.Run(1.5f);
        }
    }

    private static string Name(Widget window) => window is MessageDialog message ? message.messageText.text : window.GetType().Name;

    private static string Translate(GameStage game, string key) => game.Services.Require<IInterpreter>().Translate(key);

    private static Widget Top(GameStage game) => (Widget)game.Services.Require<IWidgetsStatusProvider>().topWidget!;

    private static bool IsActive(GameStage game) => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true };

    private GameStage Open()
    {
        GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        return game;
    }
}
