namespace Viruzurive.Player.Duels;

public interface IPvpModeStorage
{
    bool modeUnlocked { get; set; }
    bool startTutorialCompleted { get; set; }
    bool readyForDefence { get; set; }
    string attackTeam { get; set; }

    /// <summary>Who went on the last visit. Whoever falls leaves the attack team, and finds his place again by this.</summary>
    IReadOnlyList<string> lastAttackTeam { get; set; }
    string defendTeam { get; set; }
}
