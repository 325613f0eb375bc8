namespace Viruzurive.Player.Pass;

/// <summary>Counts those whom the player's heroes have beaten in duels.</summary>
public interface IBattlePassVictimsCounter
{
    int victimsTotal { get; }
    int victimsGoal { get; }
    void Increase();
    void Clear();
}
