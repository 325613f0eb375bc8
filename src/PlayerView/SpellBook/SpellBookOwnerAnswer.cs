namespace Viruzurive.PlayerView.SpellBook;

/// <summary>Whether a spell of the book can be cast now, and why not.</summary>
public enum SpellBookOwnerAnswer
{
    OK = 0,
    NEED_RESOURCES = 1,

    /// <summary>The spell was already cast in this round.</summary>
    ALREADY_CASTED = 2,
}
