/*
 * Gives the heroes chosen for defence, and hands itself to listeners when it is released.
 */
namespace Viruzurive.Player.Duels;

public interface IPvpModeModel
{
    event Action<IPvpModeModel>? OnReleased;
    IEnumerable<string> selectedDefenseHeroes { get; }
}
