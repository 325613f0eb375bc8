namespace Viruzurive.Game.Metagame.Profile.Records;

/// <param name="recordsSeen">True shows the marker.</param>
public delegate void RecordsMarkerStateChangedDelegate(string regimeId, bool recordsSeen);
