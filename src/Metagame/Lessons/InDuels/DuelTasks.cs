using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Status;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Teams;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.Metagame.Lessons.InDuels;

[TutorialTask("PvP", "Change Battle Short Notification Auto Close")]
public sealed class ChangeBattleShortNotificationAutoCloseTask : TutorialTask
{
    private readonly bool letClose;

    /// <param name="parameters">True lets the banner in the middle close by itself, False keeps it.</param>
    public ChangeBattleShortNotificationAutoCloseTask(IGameServicesProvider services, string parameters) =>
        letClose = bool.Parse(parameters);

    public override void HandleUserActions()
    {
        SceneManager.UiManager!.Notification.shortCenter.waitBeforeAutoClose = !letClose;
        Complete();
    }
}

/// <param name="parameters">The step at which the lesson continues if the player already has the free bonus.</param>
[TutorialTask("PvP", "Check Defenders Team Bonus Unlocked")]
public sealed class CheckDefendersTeamBonusUnlockedTask(IGameServicesProvider services, string parameters) : CheckTask(services, parameters)
{
    private readonly IDefendersBonusInfoRepository? bonuses = services.Get<IDefendersBonusInfoRepository>();

    protected override bool holds =>
        bonuses?.bonusesInfo.FirstOrDefault(static bonus => bonus.upgradeInfo is { upgradeIsFree: true })
            is not { upgradeInfo.currentLevel: 0 };
}

/// <param name="parameters">The skin, then after a comma the step at which the lesson continues if the player already has it.</param>
[TutorialTask("PvP", "Check Hero Skin Unlocked")]
public sealed class CheckHeroSkinUnlockedTask(IGameServicesProvider services, string parameters)
    : CheckTask(services, parameters.Split(',')[1].Trim())
{
    private readonly IHeroesStorage heroes = services.Require<IHeroesStorage>();

    protected override bool holds => heroes.IsHeroSkinUnlocked(parameters.Split(',')[0].Trim());
}

/// <summary>Skips the way to the first duel if the player has already fought one.</summary>
[TutorialTask("PvP", "Check Pvp Mode Unlocked")]
public sealed class CheckPvpModeUnlockedTask(IGameServicesProvider services) : CheckTask(services, "EXPLAIN_FEATURES")
{
    private readonly IPvpModeStorage mode = services.Require<IPvpModeStorage>();

    protected override bool holds => mode.startTutorialCompleted;
}

/// <summary>Puts the player's strongest heroes into both teams, and heals the attackers.</summary>
[TutorialTask("PvP", "Fill Pvp Teams")]
public sealed class FillPvpTeamsTask(IGameServicesProvider services) : TutorialTask
{
    private const int FullTeam = 3;

    public override void HandleUserActions()
    {
        if (services.Get<IPvpModeTeams>() is not { } teams)
        {
            Log.Error("FillPvpTeamsTask ~ there are no teams");
            Complete();
            return;
        }
        IHeroesHealthProvider health = services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        string[] heroes =
        [
            .. services
                .Require<IHeroesRepository>()
                .unlockedUserHeroes.OrderByDescending(static hero => hero.currentLevel)
                .Select(static hero => hero.id),
        ];
        foreach (string hero in heroes)
        {
            if (teams.attackTeam.Count >= FullTeam)
                break;
            if (teams.attackTeam.Contains(hero))
                continue;
            health.HealHero(hero);
            teams.TryAddHeroToAttackTeam(hero, silent: true, static _ => { });
        }
        foreach (string hero in heroes)
            if (teams.defendersTeam.Count < FullTeam && !teams.defendersTeam.Contains(hero))
                teams.TryAddHeroToDefendersTeam(hero, silent: true, static _ => { });
        services.Get<IPvpModeLobby>()?.Refresh();
        Complete();
    }
}

/// <summary>
/// Waits until the search for an opponent ends: the battle begins, the player reads why it can't, or he closes the lobby.
/// </summary>
/// <param name="parameters">
/// The step at which the lesson continues when an opponent was found, then after a comma the one that follows when the player closes the
/// lobby.
/// </param>
[TutorialTask("PvP", "Handle Search Opponent Response")]
public sealed class HandleSearchOpponentResponseTask(IGameServicesProvider services, string parameters) : WaitingTask
{
    private readonly IWidgetsStatusProvider widgets = services.Require<IWidgetsStatusProvider>();
    private readonly IGameStarter gameStarter = services.Require<IGameStarter>();
    private readonly string[] ways = parameters.Split(',');

    public override void HandleUserActions()
    {
        WaitFor(() => widgets.OnWidgetBecameTop += Answered, () => widgets.OnWidgetBecameTop -= Answered);
        WaitFor(() => gameStarter.OnRegimeExited += Leave, () => gameStarter.OnRegimeExited -= Leave);
        LeadBackFrom(nameof(PvpModeLobbyView), ways[1], services);
    }

    private void Answered(IWidget widget)
    {
        if (widget is MessageDialog)
            Complete();
    }

    private void Leave(GameRegime regime)
    {
        services.Require<ITutorialSkipHandler>().SkipToStep(ways[0]);
        Complete();
    }
}

[TutorialTask("PvP", "Activate Lobby")]
public sealed class TouchLobbyButtonActionTask(IGameServicesProvider services) : WaitingTask
{
    private readonly IPvpMode mode = services.Require<IPvpMode>();

    public override void HandleUserActions() => WaitFor(() => mode.OnActivated += Complete, () => mode.OnActivated -= Complete);
}

[TutorialTask("PvP", "Wait Defenders Team Active Bonus Changed")]
public sealed class WaitDefendersTeamActiveBonusChangedTask(IGameServicesProvider services) : WaitingTask
{
    private readonly IDefendersActiveBonus? bonus = services.Get<IDefendersActiveBonus>();

    public override void HandleUserActions()
    {
        if (bonus is null)
            Complete();
        else
            WaitFor(() => bonus.OnActiveBonusChanged += Complete, () => bonus.OnActiveBonusChanged -= Complete);
    }
}

[TutorialTask("PvP", "Wait Defenders Team Bonus Unlocked")]
public sealed class WaitDefendersTeamBonusUnlockedTask(IGameServicesProvider services) : WaitingTask
{
    private readonly IDefendersBonusLevelProvider? levels = services.Get<IDefendersBonusLevelProvider>();

    public override void HandleUserActions()
    {
        if (levels is null)
            Complete();
        else
            WaitFor(() => levels.OnLevelChanged += LevelChanged, () => levels.OnLevelChanged -= LevelChanged);
    }

    private void LevelChanged(string bonusId, int oldLevel, int newLevel) => Complete();
}

/// <summary>Waits for the start of a turn. A turn that began before this step counts as well.</summary>
[TutorialTask("PvP", "Wait Turn Started")]
public sealed class WaitTurnStartedTask : TutorialTask
{
    private readonly BattleLogicStatusProvider battle;

    public WaitTurnStartedTask(IGameServicesProvider services)
    {
        battle = services.Require<BattleLogicStatusProvider>();
        battle.OnNewTurn += TurnStarted;
    }

    public override void HandleUserActions() { }

    private void TurnStarted()
    {
        battle.OnNewTurn -= TurnStarted;
        Complete();
    }
}
