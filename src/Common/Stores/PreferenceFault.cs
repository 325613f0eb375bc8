namespace Viruzurive.Common.Stores;

public enum PreferenceFault
{
    /// <summary>The disk refuses to take changes. Told once until it takes some again.</summary>
    NotSaved,

    /// <summary>A file was damaged, and an older copy took its place.</summary>
    FileDamaged,

    /// <summary>All copies of a file are damaged, so the player begins anew. What was left is kept beside the files.</summary>
    FilesLost,

    /// <summary>A stored map could not be read. It begins anew, and its old text is kept under a key of its own.</summary>
    MapDamaged,
}
