/*
 * Holds the location from which the window of best players is loaded.
 */
namespace Viruzurive.PlayerView.Profile.Records;

public sealed class RecordsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator viewLocation { get; } = new("Metagame/UI/Widgets/TopPlayersListView");
}
