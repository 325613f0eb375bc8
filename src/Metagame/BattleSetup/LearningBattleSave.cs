namespace Viruzurive.Metagame.BattleSetup;

/// <summary>Of a battle from which heroes learn. Whose turn it is and how everybody stands, the match knows; this it doesn't.</summary>
public class LearningBattleSave(BattleRegime battleRegime) : BattleSave(battleRegime)
{
    public string[] fallen { get; init; } = [];
    public Dictionary<string, int> experience { get; init; } = [];
}
