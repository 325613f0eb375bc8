/*
 * Keeps the small set of mercenaries on offer and replaces it for a price. The constructor
 * restores the set from storage, or draws or completes it, and later changes come from
 * GenerateNewHeroes after a successful payment. New sets go through Keep, which updates memory and
 * storage together. Drawing prefers heroes who aren't on offer now, so heroIds must still hold the
 * old set while the new one is made.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Warmode.Mercenaries;

public delegate void NewMercenariesSetGeneratedDelegate();

/// <summary>The mercenaries who are on offer at the moment.</summary>
public interface IMercenariesSelectionSet
{
    IReadOnlyList<string> heroIds { get; }
    bool empty { get; }
    bool rerollAvailable { get; }

    /// <summary>Replaces the mercenaries on offer once the player has paid. The callback is called only then.</summary>
    void GenerateNewHeroes(NewMercenariesSetGeneratedDelegate? generatedCallback);
}

public sealed class MercenariesSelectionSet : ObjectUnderProfiler, IMercenariesSelectionSet
{
    private const int MAX_MERCENARIES_SELECT_FROM = 3;

    private readonly IUnlockedMercenariesRepository mercenaries;
    private readonly IMercenariesRerollPayment rerollPayment;
    private readonly IRandom<int> random;
    private readonly IWarmodeStorage storage;

    public MercenariesSelectionSet(
        IUnlockedMercenariesRepository mercenaries,
        IMercenariesRerollPayment rerollPayment,
        IRandom<int> random,
        IWarmodeStorage storage
    )
    {
        (this.mercenaries, this.rerollPayment, this.random, this.storage) = (mercenaries, rerollPayment, random, storage);
        // This has to come before the set is generated or completed, because Others reads heroIds.
        // Empty entries are dropped, so a blank stored string counts as no heroes.
        heroIds = storage.mercenariesSelectionSet.Split(';', StringSplitOptions.RemoveEmptyEntries);
        // Three cases: nothing stored draws a whole set, a short set is filled up, and a full one
        // stays as it is. With one hero stored and two unlocked, 1 is less than min(3, 2), so the
        // other hero is added and the first keeps his place.
        if (heroIds.Count == 0)
            Keep(GenerateSelectionSet());
        else if (heroIds.Count < Math.Min(MAX_MERCENARIES_SELECT_FROM, mercenaries.unlockedHeroesTotal))
            Keep([.. heroIds, .. Draw(Others(), MAX_MERCENARIES_SELECT_FROM - heroIds.Count)]);
    }

    public IReadOnlyList<string> heroIds { get; private set; }
    public bool empty => mercenaries.unlockedHeroesTotal == 0 && heroIds.Count == 0;
    /// <summary>
    /// Compares counts: with three on offer and three unlocked there is nobody new to show, while a
    /// fourth unlocked hero makes it true.
    /// </summary>
    public bool rerollAvailable => heroIds.Count < mercenaries.unlockedHeroesTotal;

    public void GenerateNewHeroes(NewMercenariesSetGeneratedDelegate? generatedCallback) =>
        rerollPayment.Perform(success =>
        {
            if (!success)
                return;
            Keep(GenerateSelectionSet());
            generatedCallback?.Invoke();
        });

    private string[] GenerateSelectionSet()
    {
        // With three or fewer unlocked, all of them are offered in the repository's order, and no
        // random number is used.
        if (mercenaries.unlockedHeroesTotal <= MAX_MERCENARIES_SELECT_FROM)
            return [.. mercenaries.unlockedHeroes];
        string[] others = Others();
        // Newcomers come first, and the old set fills the gap. With five unlocked and three on
        // offer there are two others, so both are taken and one of the old three is drawn again.
        return others.Length >= MAX_MERCENARIES_SELECT_FROM
            ? Draw(others, MAX_MERCENARIES_SELECT_FROM)
            : [.. others, .. Draw([.. heroIds], MAX_MERCENARIES_SELECT_FROM - others.Length)];
    }

    private string[] Others() => [.. mercenaries.unlockedHeroes.Except(heroIds)];

    private string[] Draw(string[] candidates, int places)
    {
        // Besides saving work, this guards the loop below, which ends only if the candidates hold
        // at least as many different ids as there are places.
        if (candidates.Length <= places)
            return candidates;
        List<string> drawn = [];
        // An id that was already drawn is rejected and another index is tried, so the result has
        // no duplicates.
        while (drawn.Count < places)
            if (candidates[random.Range(0, candidates.Length)] is var id && !drawn.Contains(id))
                drawn.Add(id);
        return [.. drawn];
    }

    /// <summary>
    /// Both copies have to change together, or the next start would restore a different offer from
    /// the one shown.
    /// </summary>
    private void Keep(string[] ids)
    {
        heroIds = ids;
        storage.mercenariesSelectionSet = string.Join(';', ids);
    }
}

public delegate void MercenariesRerollPaymentCompletedDelegate(bool success);

public interface IMercenariesRerollPayment
{
    void Perform(MercenariesRerollPaymentCompletedDelegate completedCallback);
}

/// <param name="price">The price for seeing other mercenaries, such as "gold:3".</param>
public sealed class MercenariesRerollPayment(string price, IInGamePaymentTransaction transaction)
    : ObjectUnderProfiler,
        IMercenariesRerollPayment
{
    private readonly SimpleInGamePayment payment = new(UniversalBill.Parse(price, "mercenaryRerollPrice"));

    public void Perform(MercenariesRerollPaymentCompletedDelegate completedCallback) =>
        transaction.PerformPayment(payment, result => completedCallback(result.success));
}
