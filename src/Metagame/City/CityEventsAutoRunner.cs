/*
 * Starts the city regime: after the common start of the base class, it resumes healing, activates
 * the city's screen and lets the queued news begin.
 */
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.City;

/// <summary>The screen of the city, which waits until the player has seen all events.</summary>
public interface ICityBuilderStarter
{
    void ActivateCityBuilder();
}

public sealed class CityEventsAutoRunner(
    IGameStarter gameStarter,
    IHealingProcessor healingProcessor,
    ICityBuilderStarter cityBuilderStarter,
    ITutorial tutorial,
    ITutorialStorage tutorialStorage,
    NewsQueue news
) : RegimeEventsAutoRunner(gameStarter, tutorial, tutorialStorage)
{
    public override GameRegime regime => GameRegime.CityBuilder;

    /// <summary>
    /// The news comes last, so that it begins only after the city's screen has been told to start.
    /// </summary>
    public override void StartRegime()
    {
        base.StartRegime();
        healingProcessor.Resume();
        cityBuilderStarter.ActivateCityBuilder();
        news.Begin();
    }
}
