namespace Viruzurive.Core.Dialogs;

public interface IRateMeController
{
    /// <summary>Asks the player to rate the game, if the time for it is right.</summary>
    void TryShow(RateMeReason reason, string parameters);

    /// <summary>Asks for a rating in any case, and counts nothing. For testers.</summary>
    void ForceShow();

    /// <summary>Forgets that the player was ever asked. For testers.</summary>
    void Reset();
}

/// <summary>The events after which the player may be asked to rate the game.</summary>
public enum RateMeReason
{
    Win = 0,
    Purchase = 1,
    RareCard = 2,
}
