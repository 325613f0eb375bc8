/*
 * Decodes records into a list that is declared non-null, even for null input.
 */
namespace Viruzurive.Game.Metagame.Profile.Records;

public interface ITopPlayersListParser
{
    IReadOnlyList<IPlayerRecordInfo> Decode(string? encodedRecords);
}
