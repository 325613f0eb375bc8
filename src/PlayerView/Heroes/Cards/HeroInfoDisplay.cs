/*
 * Opens a hero's short or full card through its controller and then records that the player has
 * looked at the hero. Each controller receives the other, which lets one card lead to the other.
 */
using Viruzurive.Player.Heroes;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <summary>Opens heroes' cards, from wherever they are touched.</summary>
public interface IHeroInfoDisplay
{
    /// <summary>The player has opened this hero's card for the first time.</summary>
    event Action? OnHeroInfoWatched;
    void ShowShortInfo(ShortHeroInfoDisplayParameters parameters);
    void HideShortInfo();
    void ShowFullInfo(FullHeroInfoDisplayParameters parameters);
}

/// <param name="fullInfoController">The full card; none where only short cards exist.</param>
public sealed class HeroInfoDisplay(
    IHeroShortInfoController shortInfoController,
    IHeroFullInfoController? fullInfoController,
    IHeroesStorage heroesStorage
) : ObjectUnderProfiler, IHeroInfoDisplay
{
    public event Action? OnHeroInfoWatched;

    public void ShowShortInfo(ShortHeroInfoDisplayParameters parameters)
    {
        // The full controller may be null here, so the short one must manage without it.
        shortInfoController.Activate(parameters, fullInfoController);
        NotifyHeroInfoWatched(parameters.hero.id, parameters.hero.isBot);
    }

    public void HideShortInfo() => shortInfoController.Deactivate();

    public void ShowFullInfo(FullHeroInfoDisplayParameters parameters)
    {
        fullInfoController?.Activate(parameters, shortInfoController);
        NotifyHeroInfoWatched(parameters.hero.id, parameters.hero.isBot);
    }

    private void NotifyHeroInfoWatched(string heroId, bool isBot)
    {
        // Bots are not recorded, and a hero already marked raises no second event.
        if (isBot || heroesStorage.GetHeroInfoWatched(heroId))
            return;
        // Stored before the event, so that listeners who ask the storage already find the hero
        // marked.
        heroesStorage.SetHeroInfoWatched(heroId, true);
        OnHeroInfoWatched?.Invoke();
    }
}
