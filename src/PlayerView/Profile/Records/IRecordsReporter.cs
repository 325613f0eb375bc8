namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>Sends the player's records to the leaderboards for as long as it exists.</summary>
public interface IRecordsReporter;
