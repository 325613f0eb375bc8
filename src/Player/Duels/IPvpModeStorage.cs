namespace Viruzurive.Player.Duels;

public interface IPvpModeStorage
{
    bool modeUnlocked { get; set; }
    bool startTutorialCompleted { get; set; }
    bool readyForDefence { get; set; }
    string attackTeam { get; set; }

    /// <summary>
    /// The heroes who attacked last. A hero who falls leaves the attack team, and gets his place back by this list when he is well.
    /// </summary>
    IReadOnlyList<string> lastAttackTeam { get; set; }
    string defendTeam { get; set; }
}
