/*
 * Holds the duel mode's progress flags and the two teams, each team as a single string.
 */
namespace Viruzurive.Player.Duels;

public interface IPvpModeStorage
{
    bool modeUnlocked { get; set; }
    bool startTutorialCompleted { get; set; }
    bool readyForDefence { get; set; }
    string attackTeam { get; set; }
    string defendTeam { get; set; }
}
