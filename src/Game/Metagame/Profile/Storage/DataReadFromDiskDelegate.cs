namespace Viruzurive.Game.Metagame.Profile.Storage;

/// <param name="data">None when the disk could not read the section.</param>
public delegate void DataReadFromDiskDelegate(IReadOnlyDictionary<string, string>? data);
