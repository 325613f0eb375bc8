/*
 * Keeps the lobby's window in step with the model of the teams. Connect joins a loaded view's
 * events to the model, and Show opens the view and fills it. A change to a team goes from the view
 * to the model, and comes back to the view only if the model accepts it. Unlocked heroes, new
 * seasons and outside calls to Refresh fill the whole window again. PvpModeLobbyViewLoader gives
 * the view the services that the lobby itself doesn't handle.
 */
using Viruzurive.BattleScene;
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Metagame.Duels.History;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Equipment.Skins;

namespace Viruzurive.Metagame.Duels.Lobby;

public delegate void EnterPvpBattleDelegate();

public delegate void PvPLobbyOpenedDelegate();

/// <summary>The lobby of the duels, from which the player attacks others.</summary>
public interface IPvpModeLobby
{
    event EnterPvpBattleDelegate OnEnterBattle;
    event PvPLobbyOpenedDelegate OnOpened;

    void Show();

    /// <summary>Shows the teams again after other code has changed them.</summary>
    void Refresh();
    IReadOnlyList<string> attackTeam { get; }
}

public sealed class PvpModeLobby : ListeningObject, IPvpModeLobby
{
    private readonly KeptView<IPvpModeLobbyView> window;
    private readonly IPvpModeModel model;
    private readonly IHeroSkinModel heroSkinModel;
    private readonly IHeroesRepository heroesRepository;
    private readonly IPvpHeroesInfoDisplay heroesInfoDisplay;

    public PvpModeLobby(
        IPvpModeModel model,
        ViewLoader<PvpModeLobbyView> viewLoader,
        IHeroSkinModel heroSkinModel,
        IHeroesRepository heroesRepository,
        IPvpHeroesInfoDisplay heroesInfoDisplay,
        IHeroesUnlocker heroesUnlocker,
        IActivePvpSeasonStorage season
    )
    {
        window = new(viewLoader.LoadView);
        (this.model, this.heroSkinModel) = (model, heroSkinModel);
        (this.heroesRepository, this.heroesInfoDisplay) = (heroesRepository, heroesInfoDisplay);
        // The subscription and its removal are given as a pair, so the listener can be detached
        // later. Both must name the same method.
        Listen(() => heroesUnlocker.OnHeroUnlocked += HeroJoined, () => heroesUnlocker.OnHeroUnlocked -= HeroJoined);
        Listen(() => season.OnNewSeasonStarted += MonthBegan, () => season.OnNewSeasonStarted -= MonthBegan);
    }

    public event EnterPvpBattleDelegate? OnEnterBattle;
    public event PvPLobbyOpenedDelegate? OnOpened;

    /// <summary>
    /// Each read makes a new list, so a battle that was entered with it keeps its heroes even if
    /// the team changes afterwards.
    /// </summary>
    public IReadOnlyList<string> attackTeam => [.. model.selectedAttackHeroes];

    public void Show() => window.Use(Show, Connect);

    public void Refresh()
    {
        // Before the first loading there is no view and nothing to do, because Show fills the
        // window from the current model anyway.
        if (window.view is not null)
            Fill(window.view);
    }

    /// <summary>
    /// Must run once for each loaded view. These handlers are added without being removed first, so
    /// a second run would make one click act twice.
    /// </summary>
    private void Connect(IPvpModeLobbyView loaded)
    {
        loaded.OnStartBattle += () => OnEnterBattle?.Invoke();
        loaded.OnShowHeroInfo += ShowHeroInfo;
        loaded.OnHideHeroInfo += heroesInfoDisplay.HideHeroInfo;
        loaded.OnAddHeroToAttackTeam += AddHeroToAttackTeam;
        loaded.OnRemoveHeroFromAttackTeam += RemoveHeroFromAttackTeam;
        loaded.OnAddHeroToDefendTeam += AddHeroToDefendTeam;
        loaded.OnRemoveHeroFromDefendTeam += RemoveHeroFromDefendTeam;
        loaded.OnShowWeeklyModifierInfo += model.ShowWeeklyModifierInfo;
        // The model outlasts an opening of the window, so the health handler is taken off when the
        // view closes. Show puts it back.
        loaded.OnViewClosed += () => model.OnHeroHealthChanged -= loaded.ShowHeroHealth;
    }

    private void Show(IPvpModeLobbyView shown)
    {
        // Removing a handler that isn't there does nothing, so this also suits the first opening.
        // Without it, a second Show of an open window would handle each change of health twice.
        model.OnHeroHealthChanged -= shown.ShowHeroHealth; // it may be open already
        model.OnHeroHealthChanged += shown.ShowHeroHealth;
        shown.Open();
        // Listeners run before the window is filled, so what they change in the model already
        // appears in this filling.
        OnOpened?.Invoke();
        Fill(shown);
    }

    private void Fill(IPvpModeLobbyView shown)
    {
        // The second argument holds the rewards of completed skin tasks only; unfinished tasks are
        // left out.
        shown.FillWith(
            model.lobbyInfo,
            [.. heroSkinModel.allTasks.Where(static task => task.isCompleted).Select(static task => task.reward)]
        );
        shown.SetChampionshipProgress(model.championshipInfo);
        shown.SetWeeklyModifierInfo(model.weeklyModifierInfo);
    }

    /// <summary>
    /// The id isn't needed, since Refresh fills the window from the model as a whole.
    /// </summary>
    private void HeroJoined(string heroId) => Refresh();

    private void MonthBegan(int seasonNo) => Refresh();

    private void ShowHeroInfo(string heroId, Alignment screenSide)
    {
        // An id that the repository doesn't know shows nothing.
        if (heroesRepository.GetHeroBy(heroId) is { } hero)
            heroesInfoDisplay.ShowHeroInfo(hero, screenSide);
    }

    /// <summary>
    /// The model decides and then calls back. The view is read only inside the callback, and it
    /// exists by then because the request came from one of its events. The other three methods work
    /// in the same way.
    /// </summary>
    private void AddHeroToAttackTeam(string heroId) =>
        model.TryAddHeroToAttackTeam(heroId, added => Mirror(added, heroId, window.view!.AddHeroToAttackTeam));

    private void AddHeroToDefendTeam(string heroId) =>
        model.TryAddHeroToDefendersTeam(heroId, added => Mirror(added, heroId, window.view!.AddHeroToDefendTeam));

    private void RemoveHeroFromAttackTeam(string heroId) =>
        model.TryRemoveHeroFromAttackTeam(heroId, removed => Mirror(removed, heroId, window.view!.RemoveHeroFromAttackTeam));

    private void RemoveHeroFromDefendTeam(string heroId) =>
        model.TryRemoveHeroFromDefendersTeam(heroId, removed => Mirror(removed, heroId, window.view!.RemoveHeroFromDefendTeam));

    /// <summary>
    /// Repeats in the view a change that the model has made. On false the view is left alone, so it
    /// doesn't show a team that the model refused.
    /// </summary>
    private static void Mirror(bool isDone, string heroId, Action<string> show)
    {
        if (isDone)
            show(heroId);
    }
}

/// <summary>Gives the lobby its services before it is shown.</summary>
public sealed class PvpModeLobbyViewLoader(IGameServicesProvider services)
    : ViewLoader<PvpModeLobbyView>(new PvpModeComponentsLocator().lobbyViewPrefabLocation, services, GameData.Metagame)
{
    protected override void Prepare(PvpModeLobbyView view)
    {
        IDefendersActiveBonusInfoProvider bonus = servicesProvider.Require<IDefendersActiveBonusInfoProvider>();
        // The history is required only when the view is prepared, not when the lobby is created.
        // PvpHistoryLoader needs the name builder that CreateLobby registers, so asking for the
        // history earlier would make each loader wait for the other.
        view.OnShowLastBattleResults += servicesProvider.Require<IPvpHistory>().Show;
        // The current bonus is set by hand, because the event below only tells of later changes.
        view.SetDefendersActiveBonusInfo(bonus.bonusInfo);
        bonus.OnActiveBonusInfoChanged += view.SetDefendersActiveBonusInfo;
        view.OnSelectDefendersTeamBonus += servicesProvider.Require<IDefendersActiveBonusSelector>().Show;
        view.OnShowRanksProgress += servicesProvider.Require<IPvpRanksDisplay>().Show;
        // This unlocker is fetched under the identity of the hero skins, unlike the one without an
        // identity that the lobby listens to.
        view.SetHeroesUnlocker(servicesProvider.Require<IHeroesUnlocker>(SubsystemIdentity.HERO_SKINS_REPOSITORY));
        view.SetInfoWidget(servicesProvider.Require<IInfoWidget>());
        view.SetUnwatchedBattlesStorage(servicesProvider.Require<IUnwatchedPvpBattlesStorage>());
    }
}
