namespace Viruzurive.Core.Dialogs;

/// <summary>What the player is glad about when he is asked to rate the game.</summary>
public enum RateMeReason
{
    Win = 0,
    Purchase = 1,
    RareCard = 2,
}
