namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>Takes the player's records to where others see them, for as long as it lives.</summary>
public interface IRecordsReporter;
