namespace Viruzurive.Player.Duels.Bonuses;

public delegate void DefendersActiveBonusChangedDelegate();

/// <summary>The one bonus that the player's gate uses.</summary>
public interface IDefendersActiveBonus
{
    event DefendersActiveBonusChangedDelegate OnActiveBonusChanged;

    /// <summary>The id of the active bonus; empty for none.</summary>
    string bonusId { get; }
}

public interface IDefendersActiveBonusChanger
{
    /// <returns>The id of the bonus that was in use before; the new one's own id when it was in use already.</returns>
    string ActivateNewDefendersBonus(string newActiveBonusId);
}

/// <summary>
/// Keeps the active bonus. Choosing the first one also makes the gate ready for defence, and only then do other players attack it.
/// </summary>
public sealed class DefendersActiveBonus(IDefendersActiveBonusStorage storage, IPvpModeStorage modeStorage)
    : ObjectUnderProfiler,
        IDefendersActiveBonus,
        IDefendersActiveBonusChanger
{
    public event DefendersActiveBonusChangedDelegate? OnActiveBonusChanged;

    public string bonusId => storage.defendersActiveBonusId;

    public string ActivateNewDefendersBonus(string newActiveBonusId)
    {
        string previous = bonusId;
        if (previous == newActiveBonusId)
            return previous;
        storage.defendersActiveBonusId = newActiveBonusId;
        if (!modeStorage.readyForDefence)
            modeStorage.readyForDefence = true;
        OnActiveBonusChanged?.Invoke();
        return previous;
    }
}
