namespace Viruzurive.Player.Duels.Bonuses;

/// <summary>Whom a bonus strengthens.</summary>
public interface IDefendersBonus
{
    string id { get; }

    /// <summary>The race that is strengthened. Race and kindred are both empty when the bonus is for everybody.</summary>
    string raceId { get; }
    string kindredId { get; }
}

public interface IDefendersBonusesRepository
{
    IDefendersBonus? GetBonusBy(string bonusId);
}

public sealed class DefendersBonusesRepository(IDefendersBonusesConfig config) : ObjectUnderProfiler, IDefendersBonusesRepository
{
    private readonly DefendersBonus[] bonuses =
    [
        .. config.All().Select(static bonus => new DefendersBonus(bonus.id, bonus.affectedRaceId, bonus.affectedKindredId)),
    ];

    public IDefendersBonus? GetBonusBy(string bonusId) => Array.Find(bonuses, bonus => bonus.id == bonusId);

    public sealed record DefendersBonus(string id, string raceId, string kindredId) : IDefendersBonus;
}
