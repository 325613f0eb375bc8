/*
 * Moves the one active army from province to province when the storage says that a move is due.
 * The neighbours of its present province are narrowed down step by step: land of the player first,
 * otherwise the land nearest to his, then the richest, and chance decides between equals. A
 * province that the player had conquered may get defenders from the army as it leaves.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Armies;

/// <summary>Decides where the army on the map marches next.</summary>
public interface IArmiesMover
{
    event Action OnArmyMoved;
    void MoveActiveArmies();
}

public sealed class ArmiesMover(
    IEnemyArmiesConfig config,
    IWarmodeStorage storage,
    IProvinceRelations relations,
    IProvincesProvider provincesProvider,
    ICurrencyRepository currencyRepository,
    IRandom<int> choice
) : ObjectUnderProfiler, IArmiesMover
{
    private const int MostDefenders = 3;

    public event Action? OnArmyMoved;

    /// <summary>
    /// The event is raised even if no army has moved. The flag is cleared also when the army had
    /// nowhere to go, so it doesn't try again until the flag is set anew.
    /// </summary>
    public void MoveActiveArmies()
    {
        if (storage.ShouldMoveActiveArmy() && storage.GetActiveArmy() is { } army)
        {
            MoveArmy(army);
            storage.SetShouldMoveActiveArmy(false);
        }
        OnArmyMoved?.Invoke();
    }

    private void MoveArmy(IArmyAtMap army)
    {
        // The destination in the profile is where the army stands now. It is read before the new
        // one is written, as the defenders below belong to the province left behind.
        int from = army.destinationProvinceId;
        IProvince[] neighbours =
        [
            .. provincesProvider
                .availableProvincesIds.Where(id => id != from && relations.AreNeighbours(id, from))
                .Select(id => provincesProvider.GetProvinceBy(id)!)
                .Where(province => !province.nativeUserProvince),
        ];
        // An army surrounded by the player's home provinces can't move.
        if (neighbours.Length == 0)
            return;
        IProvince[] owned = [.. neighbours.Where(province => province.belongToUser)];
        storage.SetActiveArmyDestination(SelectFrom(owned.Length > 0 ? owned : SelectNearestToUser(neighbours)).id);
        if (storage.GetProvinceWasConquestByUser(from) && storage.GetProvinceEnemyDefenders(from) is null)
            storage.SetProvinceEnemyDefenders(from, SelectDefendersFrom(army.armyId));
    }

    /// <summary>
    /// Distances are negated because `Keep` looks for the highest score: of 2 and 3 the scores are
    /// -2 and -3, and the nearer one stays. The appended maximum makes all neighbours equal when
    /// the player owns nothing, where `Min` would otherwise throw.
    /// </summary>
    private IProvince[] SelectNearestToUser(IProvince[] neighbours)
    {
        IProvince[] owned = [.. provincesProvider.GetUserProvinces()];
        return Keep(neighbours, province =>
            -owned.Select(own => relations.GetDistanceBetween(own.id, province.id)).Append(int.MaxValue).Min()
        );
    }

    /// <summary>Selects the province where there is most to take.</summary>
    private IProvince SelectFrom(IProvince[] candidates)
    {
        // Each step only breaks the ties of the one before: total income, then total limits, then
        // the largest single limit.
        candidates = Keep(candidates, province => GetTotalIncome(province.GetIncome()));
        candidates = Keep(candidates, province => GetTotalIncome(province.GetCurrenciesLimits()));
        candidates = Keep(candidates, province => GetValues(province.GetCurrenciesLimits()).Append(int.MinValue).Max());
        return candidates[choice.Range(0, candidates.Length)];
    }

    /// <summary>
    /// Keeps all candidates that share the best score, so a list that isn't empty never becomes
    /// empty: scores 5, 9, 9 leave the last two.
    /// </summary>
    private static IProvince[] Keep(IProvince[] candidates, Func<IProvince, long> score)
    {
        if (candidates.Length < 2)
            return candidates;
        long[] scores = [.. candidates.Select(score)];
        long best = scores.Max();
        return [.. candidates.Where((_, i) => scores[i] == best)];
    }

    private long GetTotalIncome(IIncome income) => GetValues(income).Sum();

    /// <summary>
    /// Amounts are weighed by the value of their currency to be comparable: 100 at a value of 5
    /// count 500, less than 30 at 20, which count 600. The cast comes before the multiplication, so
    /// the product is a `long`.
    /// </summary>
    private IEnumerable<long> GetValues(IIncome income) =>
        income.currenciesMix.Select(currency => (long)income.GetCurrencyAmount(currency) * currencyRepository.GetCurrencyValue(currency));

    private IEnumerable<string>? SelectDefendersFrom(string armyId)
    {
        int total = config.GetDefendersTotal(armyId);
        if (total == 0)
            return null;
        if (total <= MostDefenders)
            return Enumerable.Range(0, total).Select(i => config.GetDefenderIdAt(armyId, i));
        // Draws without repetition: 2, 2, 4, 0 gives 2, 4, 0. The loop can end because there are
        // more defenders to choose from than places.
        List<int> drawn = [];
        while (drawn.Count < MostDefenders)
            if (choice.Range(0, total) is var index && !drawn.Contains(index))
                drawn.Add(index);
        return drawn.Select(i => config.GetDefenderIdAt(armyId, i));
    }
}
