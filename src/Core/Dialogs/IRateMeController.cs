namespace Viruzurive.Core.Dialogs;

public interface IRateMeController
{
    /// <summary>
    /// If the time for it is right, the player will be asked to rate the game: not now, but when he next comes into the town and nothing
    /// else waits.
    /// </summary>
    void TryShow(RateMeReason reason, string parameters);

    /// <summary>Asks whoever is to be asked.</summary>
    /// <param name="answered">Called in any case, at once when there is nothing to ask.</param>
    void ShowWaiting(Action answered);

    /// <summary>Asks in any case, and counts nothing. For testers.</summary>
    void ForceShow();

    /// <summary>Forgets that the player was ever asked. For testers.</summary>
    void Reset();
}

/// <summary>What the player is glad about when he is asked to rate the game.</summary>
public enum RateMeReason
{
    Win = 0,
    Purchase = 1,
    RareCard = 2,
}
