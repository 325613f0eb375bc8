using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Metagame.Duels.Battles;

/// <summary>Leads the player from the lobby's button into a duel.</summary>
public interface IPvpBattle
{
    void Enter(IReadOnlyList<string> attackTeam);
}

/// <summary>
/// Checks the team, finds an opponent and starts the battle. If a step refuses, the player has been told why and nothing has begun.
/// </summary>
public sealed class PvpBattle(IPvpBattleRunner runner, IPvpTeamValidator teamValidator, IPvpOpponentSelector opponentSelector)
    : ObjectUnderProfiler,
        IPvpBattle
{
    public void Enter(IReadOnlyList<string> attackTeam)
    {
        runner.SetAttackTeam(attackTeam);
        teamValidator.ValidateTeam(attackTeam, () => opponentSelector.SelectOpponent(opponent =>
            {
                runner.SetOpponent(opponent);
                runner.RunBattle();
            }));
    }
}

public interface IPvpBattleRunner
{
    void SetAttackTeam(IReadOnlyList<string> team);
    void SetOpponent(IPvpOpponentData? opponent);
    void RunBattle();
}

public sealed class PvpBattleRunner(
    IPvpBattleConfigBuilder configBuilder,
    IBattleRegimeStarter regimeStarter,
    IPvpBattleStartRecorder startRecorder
) : ObjectUnderProfiler, IPvpBattleRunner
{
    public void SetAttackTeam(IReadOnlyList<string> team) => configBuilder.SetAttackTeam(team);

    public void SetOpponent(IPvpOpponentData? opponent) => configBuilder.SetOpponent(opponent);

    public void RunBattle()
    {
        IPvpBattleConfig config = configBuilder.BuildConfig();
        config.Save();
        regimeStarter.StartBattleRegime(config);
        startRecorder.AddRecord(config);
    }
}

public interface IPvpBattleStartRecorder
{
    void AddRecord(IPvpBattleConfig battleConfig);
}

/// <summary>Notes that the player takes part in the season, as soon as he attacks.</summary>
public sealed class PvpBattleStartRecorder(IPvpSeasonActivityRecorder activityRecorder) : ObjectUnderProfiler, IPvpBattleStartRecorder
{
    public void AddRecord(IPvpBattleConfig battleConfig) => activityRecorder.AddAttackActivity();
}
