using Viruzurive.Battle.Rules.Teams;

namespace Viruzurive.BattleScene.Revival;

/// <summary>Brings fallen heroes back into the battle.</summary>
public interface IDeadUnitsReviver
{
    /// <param name="confirm">Whether the player chooses one hero and confirms it; otherwise all come back.</param>
    void Revive(Team team, bool confirm, Action? onCompleted);
}
