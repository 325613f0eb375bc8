namespace Viruzurive.Metagame.BattleSetup;

/// <summary>The save of a battle in which heroes gain experience. It holds what the match's own save lacks.</summary>
public class LearningBattleSave(BattleRegime battleRegime) : BattleSave(battleRegime)
{
    public string[] fallen { get; init; } = [];
    public Dictionary<string, int> experience { get; init; } = [];
}
