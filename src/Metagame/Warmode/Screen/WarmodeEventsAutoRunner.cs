/*
 * Starts war mode in a fixed order: the base class starts the regime, then ActivateWarmode updates
 * the map's buttons and raises OnStarted, and only then the news queue begins.
 */
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.Screen;

public sealed class WarmodeEventsAutoRunner(
    IGameStarter gameStarter,
    IWarmodeStarted warmodeStarted,
    ITutorial tutorial,
    ITutorialStorage tutorialStorage,
    NewsQueue news
) : RegimeEventsAutoRunner(gameStarter, tutorial, tutorialStorage)
{
    public override GameRegime regime => GameRegime.Warmode;

    public override void StartRegime()
    {
        base.StartRegime();
        warmodeStarted.ActivateWarmode();
        news.Begin();
    }
}
