namespace Viruzurive.Core.Dialogs;

public interface IRateMeController
{
    /// <summary>
    /// Plans to ask the player to rate the game, if the time for it is right. He is asked when he next comes into the town and nothing else
    /// waits.
    /// </summary>
    void TryShow(RateMeReason reason, string parameters);

    /// <summary>Asks the player to rate the game, if that has been planned.</summary>
    /// <param name="answered">Called in any case, at once when there is nothing to ask.</param>
    void ShowWaiting(Action answered);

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
