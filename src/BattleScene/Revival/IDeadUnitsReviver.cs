using Viruzurive.Battle.Rules.Teams;

namespace Viruzurive.BattleScene.Revival;

/// <summary>Brings fallen heroes back into the battle.</summary>
public interface IDeadUnitsReviver
{
    /// <param name="confirm">The player chooses and confirms one of them; otherwise all come back.</param>
    void Revive(Team team, bool confirm, Action? onCompleted);
}
