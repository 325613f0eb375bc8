/*
 * Holds the total of unwatched battles and offers an event for its changes.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface IUnwatchedPvpBattlesStorage
{
    event UnwatchedBattlesAmountChangedDelegate OnUnwatchedBattlesAmountChanged;

    int unwatchedBattlesTotal { get; set; }
}
