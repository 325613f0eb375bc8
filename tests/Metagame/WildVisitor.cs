using Viruzurive.BattleScene;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Metagame.Warmode.Chapters;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame;

/// <summary>A player who opens a window, clicks at random in it, and then wants to get back.</summary>
internal sealed class WildVisitor(GameStage game, Random whim)
{
    private const int MostEscapes = 30;
    private const float MostSeconds = 60;

    private readonly List<string> trail = [];

    /// <summary>What the visitor has done since he was last outside the window.</summary>
    public string way => string.Join(", ", trail);

    private static IWidget? Top => ((IWidgetsStatusProvider)UIManager.main).topWidget;

    /// <param name="pokes">How many random clicks to make. If they lead out of the window, he opens it again.</param>
    public void Visit(Door door, int pokes)
    {
        for (; pokes > 0; pokes--)
        {
            Open(door);
            for (; pokes > 0 && !game.Runner.isLoading && Top is not (null or IMetagameView); pokes--)
            {
                Poke();
                game.Run(whim.NextSingle() * .5f);
            }
            GoBack();
            game.Stage.DrawOnly(); // pictures that nobody needs any more go when the next is drawn
        }
    }

    /// <summary>Opens the window and goes back without touching anything in it.</summary>
    public void LookIn(Door door)
    {
        Open(door);
        GoBack();
    }

    /// <summary>Leaves every window, and any battle that he has begun, until the main screen takes clicks again.</summary>
    public void GoBack()
    {
        int escapes = 0;
        game.Stage.Move(new(-9999)); // where no house says its name
        int quiet = 0;
        WaitUntil(
            () =>
            {
                if (Top is WaitDialog || game.Runner.isLoading)
                    return false;
                game.Run(.2f);
                if (Top is Widget { state: State.Opened } top and not IMetagameView)
                {
                    trail.Add($"left {top.GetType().Name}");
                    Assert.True(++escapes <= MostEscapes, $"No way out of it: {way}.");
                    if (top.ignoreByBackButtonClose)
                        Answer(top);
                    else
                        game.Stage.Press(Key.Escape);
                    for (int i = 0; i < 40 && Top == top; i++)
                        game.Run(.2f); // he sees what comes of it
                }
                else if (SceneManager.Match is not null)
                {
                    if (SceneManager.Context is { activeUnit: not null, match.winProcessed: false })
                        BattleInjection.current?.InterruptBattle();
                    else
                        game.Stage.Press(Key.Enter);
                }
                quiet =
                    Top is IMetagameView && game.Services.Get<IInputStatusProvider>() is { inputBlocked: false } && WhatLiesOverIt() is null
                        ? quiet + 1
                        : 0;
                return quiet == 3;
            },
            "main screen"
        );
        CheckPurse();
        trail.Clear();
    }

    private void Open(Door door)
    {
        if (game.Runner.currentRegime != door.Regime)
            Travel(door.Regime);
        door.Open(game);
        WaitUntil(() => game.Services.Require<IWidgetsStatusProvider>().IsWidgetOpened(door.Window), door.Window);
    }

    private void Travel(GameRegime regime)
    {
        if (regime == GameRegime.Warmode)
            game.Runner.StartWarmodeRegime();
        else
            game.Runner.StartCityBuilderRegime();
        WaitUntil(() => game.Runner is { isLoading: false } runner && runner.currentRegime == regime, $"{regime}");
        GoBack();
    }

    private void Poke()
    {
        Vector2 size = game.Stage.world.view.size,
            at = Anywhere();
        Button[] buttons =
        [
            .. game
                .Stage.world.scenes.FindAll<Button>()
                .Where(static button => button.sceneObject.activeInHierarchy && !CanvasGroup.Hides(button.transform)),
        ];
        string aim = "somewhere";
        if (buttons.Length > 0 && whim.Next(3) > 0)
        {
            Button button = buttons[whim.Next(buttons.Length)];
            (at, aim) = (button.rectangle.worldMiddle, button.sceneObject.name);
        }
        int what = whim.Next(16);
        trail.Add($"{Top?.GetType().Name}: {what} {aim}");
        switch (what)
        {
            case 0:
                game.Stage.Press(Key.Escape);
                break;
            case 1:
                game.Stage.Press(Key.Enter);
                break;
            case 2:
                game.Stage.Type("Ab 7");
                break;
            case 3:
                game.Stage.Wheel(at, whim.Next(-3, 4));
                break;
            case 4 or 5:
                game.Stage.Drag(at, Anywhere());
                break;
            case 6 or 7:
                game.Stage.Click(at);
                game.Stage.Click(at);
                break;
            default:
                game.Stage.Click(at);
                break;
        }

        Vector2 Anywhere() => size * new Vector2(whim.NextSingle(), whim.NextSingle());
    }

    /// <summary>Answers the questions that can't be closed without an answer.</summary>
    private void Answer(Widget top)
    {
        switch (top)
        {
            case DraftOfferView draft:
                draft.Select(draft.offer[0].id);
                draft.OkButtonClicked();
                break;
            case HeroesLevelUpView level:
                // A player who changes his mind chooses the rewards of all his hero's levels again, so there may be many.
                for (int levels = 0; levels < 300 && level.state != State.Closed; levels++)
                {
                    level.OnFirstParameterClick();
                    level.OnAcceptButtonClicked();
                    game.Run(.5f);
                }
                break;
            case WarmodeWorldView:
                game.Stage.Press(Key.Enter); // ends the speech, then sets out for the one land that lies ahead
                break;
            default:
                Button[] answers = [.. top.sceneObject.FindAll<Button>().Where(static button => !CanvasGroup.Hides(button.transform))];
                if (answers.Length > 0)
                    game.Stage.Click(answers[whim.Next(answers.Length)].rectangle.worldMiddle);
                break;
        }
    }

    /// <returns>
    /// The name of the object that would swallow a click meant for the main screen or the world behind it; none if nothing would.
    /// </returns>
    private string? WhatLiesOverIt()
    {
        Transform screen = ((Widget)Top!).transform;
        for (int i = 1; i < 16; i++)
            if (
                game.Stage.world.pointers.HitAt(game.Stage.world.view.size * new Vector2(i % 4 * .25f, i / 4 * .25f))
                    is { isInterface: true, target: { } over }
                && !IsWithin(over.transform, screen)
            )
                return over.name;
        return null;
    }

    private void CheckPurse()
    {
        ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
        foreach (string currency in purse.GetSupportedCurrencies())
            Assert.True(purse.GetCurrencyAmount(currency) >= 0, $"He owes {currency} after {way}.");
        Assert.False(game.Stage.world.isQuitAsked, $"The game has ended after {way}.");
    }

    private void WaitUntil(Func<bool> isTrue, string what)
    {
        for (double end = game.Stage.world.time.realNow + MostSeconds; !isTrue(); game.Run(.03f))
        {
            if (Top is WaitDialog)
                Task.Delay(10).Wait(); // other threads compute what he waits for
            Assert.True(
                game.Stage.world.time.realNow < end,
                $"No {what} comes, but {Top?.GetType().Name} ({(Top as Widget)?.state}, loading {game.Runner.isLoading}, below {(Top is null ? "" : WhatLiesOverIt())}) after {way}."
            );
        }
    }

    private static bool IsWithin(Transform? part, Transform whole)
    {
        while (part is not null && part != whole)
            part = part.parent;
        return part is not null;
    }
}
