namespace Viruzurive.Common.Stores;

public enum PreferenceFault
{
    /// <summary>The disk refuses to take changes. Told once until it takes some again.</summary>
    NotSaved,
    /// <summary>A file was damaged. An older copy took its place, or nothing where there was none.</summary>
    FileDamaged,
    /// <summary>A stored map could not be read. It begins anew, and its old text is kept under a key of its own.</summary>
    MapDamaged,
}
