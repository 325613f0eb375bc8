/*
 * Keeps the badges on the two group buttons of the city screen up to date. CityBuilderViewTemplate
 * attaches the components with their markers, and Initialize later hands them their models and
 * subscribes to the changes. Every change leads to Refresh, which counts anew from the models
 * instead of adding up differences, so the order of events doesn't matter. Refresh needs the
 * models, so nothing may call it before Initialize.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.City.HeroHouses;
using Viruzurive.Player.Arenas;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>
/// Counts what waits wherever there is fighting: on the map, in tower, arena and spell book.
/// </summary>
public sealed class BattleGroupButton : ComponentUnderProfiler
{
    public const string Tag = "BattleGroupButton";

    private IConquestActionModel? warmodeAction;
    private ITowerWelcomeController? towerWelcomeController;
    private IArenaModeEventsRepository? arenaModeEventsRepository;

    /// <summary>
    /// Shows the sum of everything, including what the tower and arena markers show separately
    /// inside the group.
    /// </summary>
    public required EventMarker eventMarker { get; init; }
    public required EventMarker towerMarker { get; init; }
    public required EventMarker arenaMarker { get; init; }

    /// <param name="tower">The tower; null where it isn't loaded.</param>
    /// <param name="arenaModeEventsRepository">The arena's events; null where the arena isn't loaded.</param>
    public void Initialize(
        IConquestActionModel warmode,
        ITowerWelcomeController? tower,
        IArenaModeEventsRepository? arenaModeEventsRepository
    )
    {
        (warmodeAction, towerWelcomeController, this.arenaModeEventsRepository) = (warmode, tower, arenaModeEventsRepository);
        // Listen receives the subscription together with its counterpart, so each event added here
        // needs both halves.
        Listen(() => warmode.OnEventsAmountChanged += Refresh, () => warmode.OnEventsAmountChanged -= Refresh);
        if (tower is not null)
        {
            Listen(() => tower.OnTowerStarted += Refresh, () => tower.OnTowerStarted -= Refresh);
            Listen(() => tower.OnTowerFreeEntranceUnlocked += Refresh, () => tower.OnTowerFreeEntranceUnlocked -= Refresh);
        }
        // Without an arena the list is empty and nothing is subscribed. Only the regulators
        // present at this moment are heard.
        foreach (IArenaModeNotificationRegulator regulator in arenaModeEventsRepository?.NotificationRegulators ?? [])
            Listen(() => regulator.OnNotificationStatusUpdated += Refresh, () => regulator.OnNotificationStatusUpdated -= Refresh);
        // The events tell only of later changes, so the first count has to be made here.
        Refresh();
    }

    private void Refresh()
    {
        // The tower counts as 1 at most, even when it is running and its free entrance is
        // unlocked; a missing tower or arena counts as 0. With 2 pending events on the map, 3 in
        // the spell book, a running tower and 2 invitations, the group shows 2 + 3 + 1 + 2 = 8.
        int spells = warmodeAction!.spellbookEventsTotal,
            tower = towerWelcomeController is { towerRunning: true } or { towerFreeEntranceUnlocked: true } ? 1 : 0,
            arena = arenaModeEventsRepository?.CountInvitations() ?? 0;
        towerMarker.SetEventsTotal(tower);
        arenaMarker.SetEventsTotal(arena);
        eventMarker.SetEventsTotal(warmodeAction.pendingEventsTotal + spells + tower + arena);
    }
}

/// <summary>Counts what waits among the heroes, for the button of that group.</summary>
public sealed class HeroesGroupButton : ComponentUnderProfiler
{
    public const string Tag = "HeroesGroupButton";

    private IHeroesActionModel? heroesAction;

    public required EventMarker eventMarker { get; init; }

    /// <summary>
    /// Listens to the display of hero details as well as to the heroes, because looking at a hero
    /// can change what is still pending. Ends with a first count, since the events report only
    /// changes.
    /// </summary>
    public void Initialize(IHeroesActionModel heroes, IHeroInfoDisplay display)
    {
        heroesAction = heroes;
        Listen(() => heroes.OnNewHeroUnlocked += Refresh, () => heroes.OnNewHeroUnlocked -= Refresh);
        Listen(() => heroes.OnActionUpgraded += Refresh, () => heroes.OnActionUpgraded -= Refresh);
        Listen(() => heroes.OnActionStateChanged += Refresh, () => heroes.OnActionStateChanged -= Refresh);
        Listen(() => display.OnHeroInfoWatched += Refresh, () => display.OnHeroInfoWatched -= Refresh);
        Refresh();
    }

    /// <summary>
    /// Takes the model's total as it is; unlike the battle group, there are no separate markers to
    /// fill.
    /// </summary>
    private void Refresh() => eventMarker.SetEventsTotal(heroesAction!.pendingEventsTotal);
}
