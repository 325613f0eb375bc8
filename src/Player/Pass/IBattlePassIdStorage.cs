namespace Viruzurive.Player.Pass;

public interface IBattlePassIdStorage
{
    /// <summary>The table of rewards in use; -1 for none.</summary>
    int currentBattlePassId { get; set; }
}
