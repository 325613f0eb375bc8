/*
 * Opens the window of all heroes from one of five houses and keeps the marker over the houses up
 * to date. ShowView turns the name of the house into a people, then fills and opens the window;
 * Connect ties the window's events to this controller. The chosen people is remembered in
 * visibleKindredId, so that Refresh can fill the window again when the model or the hero display
 * reports a change. The constructor subscribes and counts once, so the marker is right before the
 * first event.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.City.HeroHouses;

/// <summary>Lets lessons open the heroes of one house.</summary>
public interface IHeroesActionTabController
{
    void ShowView(string sourceName);
}

/// <summary>The houses of the five peoples: each opens the window of all heroes at its own people.</summary>
public sealed class HeroesActionController : ListeningObject, ICityBuilderActionController, IHeroesActionTabController
{
    /// <summary>
    /// Pairs the name of a house with the id of its people. The order matters: SelectDefault
    /// searches from the top and falls back to the last entry.
    /// </summary>
    private static readonly (string House, string Kindred)[] houses =
    [
        ("Mage", "WISE"),
        ("Pyramid", "DAMNED"),
        ("Tabernacle", "NOMADS"),
        ("Elf", "FEAT"),
        ("Barrack", "CHAMPIONS"),
    ];

    private readonly IHeroesActionModel model;
    private readonly KeptView<IHeroesActionView> window;
    private readonly IHeroInfoDisplay heroInfoDisplay;
    private readonly IMessageDialog messageDialog;
    private readonly IHeroesHealthProvider heroesHealthProvider;
    private readonly EventMarker? heroesMarker;
    private readonly IAudioPlayer audioPlayer;
    /// <summary>
    /// The people shown now or last. It changes with the house that is opened and with the choice
    /// made in the window.
    /// </summary>
    private string visibleKindredId = houses[^1].Kindred;

    /// <param name="heroesMarker">The sign over the houses; null where there is no town.</param>
    public HeroesActionController(
        IHeroesActionModel model,
        IHeroesActionViewLoader viewLoader,
        IHeroInfoDisplay heroInfoDisplay,
        IMessageDialog messageDialog,
        IHeroesHealthProvider heroesHealthProvider,
        EventMarker? heroesMarker,
        IAudioPlayer audioPlayer
    )
    {
        (this.model, window, this.heroInfoDisplay, this.messageDialog) = (model, new(viewLoader.LoadView), heroInfoDisplay, messageDialog);
        (this.heroesHealthProvider, this.heroesMarker, this.audioPlayer) = (heroesHealthProvider, heroesMarker, audioPlayer);
        // Unlocking a hero and upgrading the action only renew the marker; the two subscriptions
        // after them also fill the window again.
        Listen(() => model.OnNewHeroUnlocked += Count, () => model.OnNewHeroUnlocked -= Count);
        Listen(() => model.OnActionUpgraded += Count, () => model.OnActionUpgraded -= Count);
        Listen(() => model.OnActionStateChanged += Refresh, () => model.OnActionStateChanged -= Refresh);
        Listen(() => heroInfoDisplay.OnHeroInfoWatched += Refresh, () => heroInfoDisplay.OnHeroInfoWatched -= Refresh);
        Count();
    }

    public CityBuilderAction action => CityBuilderAction.Heroes;

    public void ShowView(string sourceName)
    {
        // Array.Find gives a pair of nulls when no house has this name, so an unknown source falls
        // through to SelectDefault, while "Elf" gives "FEAT".
        visibleKindredId = Array.Find(houses, pair => pair.House == sourceName).Kindred ?? SelectDefault();
        audioPlayer.PlaySound("open_heroes_citybuilder");
        window.Use(
            shown =>
            {
                // The window is filled before it opens, with what the model knows at the moment
                // the view is ready.
                shown.FillWith(model.GetActionInfo(visibleKindredId));
                shown.Open();
            },
            Connect
        );
    }

    private void Connect(IHeroesActionView loaded)
    {
        loaded.OnKindredChanged += kindred =>
        {
            visibleKindredId = kindred;
            loaded.FillWith(model.GetActionInfo(kindred));
        };
        loaded.OnHeroInfoRequired += ShowHero;
        // Once the view is destroyed, the model and the hero display no longer reach this
        // controller, so they don't move the marker either.
        loaded.OnViewDestroyed += StopListening;
    }

    /// <summary>Chooses the people to show first: one with news, if there is any.</summary>
    private string SelectDefault()
    {
        // The info for any one people also holds the news of all the others, so a single call is
        // enough to check all five.
        IHeroesActionInfo info = model.GetActionInfo(houses[0].Kindred);
        return Array.Find(houses, pair => info.HasUnwatchedHeroes(pair.Kindred)).Kindred ?? houses[^1].Kindred;
    }

    private void ShowHero(string heroId)
    {
        // A hero of level 1 or more gets his full card. For a locked or unknown one the message
        // names the building that brings him, and without such a building nothing is shown.
        if (model.GetHeroBy(heroId) is { currentLevel: > 0 } hero)
            heroInfoDisplay.ShowFullInfo(
                new(
                    hero,
                    heroesHealthProvider,
                    showInventoryInfo: true,
                    allowSkinsChange: true,
                    rerollAvailable: true,
                    levelUpAvailable: true
                )
            );
        else if (model.GetUnlockCondition(heroId) is { Length: > 0 } condition)
            messageDialog.ShowMessage(condition, null);
    }

    private void Refresh()
    {
        // There may be no view yet; then only the marker changes.
        window.view?.FillWith(model.GetActionInfo(visibleKindredId));
        Count();
    }

    private void Count() => heroesMarker?.SetEventsTotal(model.pendingEventsTotal);
}
