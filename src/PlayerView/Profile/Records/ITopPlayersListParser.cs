/*
 * Turns encoded text, which may be null, into table rows.
 */
namespace Viruzurive.PlayerView.Profile.Records;

public interface ITopPlayersListParser
{
    IReadOnlyList<IPlayerRecordInfo> Decode(string? encodedRecords);
}
