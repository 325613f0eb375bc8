/*
 * Gives the ids of the heroes chosen for defence; OnReleased passes listeners the model itself.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public interface IPvpModeModel
{
    event Action<IPvpModeModel>? OnReleased;
    IEnumerable<string> selectedDefenseHeroes { get; }
}
