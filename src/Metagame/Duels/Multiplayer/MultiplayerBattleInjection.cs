/*
 * Sets the rules of a battle shared with another player's game and ties its network parts to the
 * battle's course. The battle's id and the player's seat are set before the start. StartGame then
 * begins to send the local player's commands, while the node from GetAiNode plays the enemy's
 * side. Victory, defeat and leaving all pass through Finish, which stops both directions and
 * clears the custom seed.
 */
using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Status;
using Viruzurive.Common.Chance;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Metagame.Duels.Multiplayer;

/// <summary>A battle that another player's game plays too, move by move. It brings neither player anything.</summary>
public sealed class MultiplayerBattleInjection(
    IHeroesRepository heroesRepository,
    ILocalUserCommandsSender commandsSender,
    AiMultiplayerEnemyNode multiplayerEnemyNode
) : MetagameInjection(heroesRepository)
{
    /// <summary>
    /// Stays 1 until SetPlayerTeamNo brings the seat that the server has given.
    /// </summary>
    private int userTeamNo = 1;

    public override bool canBeRatedAfterBattle => false;
    public override string rateMeParameters => "";
    public override int playerTeamNo => userTeamNo;
    public override bool isShared => true;
    public override bool showRewardsForBattle => false;
    public override bool isSaveAvailable => false;

    protected override GameRegime exitRegime => GameRegime.CityBuilder;
    protected override string battleRegimeId => "Multiplayer";

    /// <summary>
    /// One id goes to the sender and to the enemy's node, so that both directions speak of the same
    /// battle.
    /// </summary>
    public void SetBattleId(string id) => multiplayerEnemyNode.battleId = commandsSender.battleId = id;

    public void SetPlayerTeamNo(int number) => userTeamNo = number;

    public override AiNode GetAiNode() => multiplayerEnemyNode;

    public override int GetParticipantHealth(string heroId) => -1;

    public override BattleType GetBattleType() => BattleType.Multiplayer;

    public override void StartGame()
    {
        base.StartGame();
        // The other game can't know when a turn ends by itself: each ends by the button.
        _ = GameService.AvailableActionsHelper.DisableAction(AvailableActionsHelper.Action.NEXT_TURN_AUTO);
        // The handlers look up the scene's hud and context when they start and would notice
        // nothing without them, so this follows the base's start.
        commandsSender.Activate();
    }

    public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback)
    {
        // The network parts stop before the callback, which may already lead out of the battle.
        Finish();
        resultAppliedCallback(true);
    }

    public override void ProcessLostBattleResult(Action resultAppliedCallback)
    {
        Finish();
        resultAppliedCallback();
    }

    protected override IBattleParticipants CreateBattleParticipants(
        IBattleStatistics? statistics,
        IEnumerable<IHero> userHeroes,
        IEnumerable<IHero> enemyHeroes,
        IHeroesMaxLevelsProvider maxLevelsProvider
    ) => new MultiplayerBattleParticipants(statistics, userHeroes, enemyHeroes, maxLevelsProvider);

    protected override void ProcessLeaveGameResult() => Finish();

    private void Finish()
    {
        // The seed is static and would otherwise outlast this battle and reach generators made
        // later.
        RandomGenerator.customSeed = null;
        commandsSender.Deactivate();
        multiplayerEnemyNode.Stop();
    }
}

public sealed class MultiplayerBattleParticipants(
    IBattleStatistics? statistics,
    IEnumerable<IHero> userHeroes,
    IEnumerable<IHero> enemyHeroes,
    IHeroesMaxLevelsProvider maxLevelsProvider
) : MetagameBattleParticipants(statistics, userHeroes, enemyHeroes, maxLevelsProvider)
{
    /// <summary>
    /// Goes with the injection's hidden rewards: heroes gain no experience here.
    /// </summary>
    protected override bool heroesCanGetExperience => false;
}
