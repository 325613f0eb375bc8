/*
 * Fills in, for heroes, the steps that ColliseumResetModel leaves open: where the offer and the
 * number of resets are stored, what a reset costs, and how heroes are drawn. The state lies in the
 * saver and in the run, so a model built anew goes on from the same offer and the same count.
 */
using Viruzurive.Metagame.BattleSetup.Revival;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>The heroes from whom the player chooses next. Each place in the team gets a new offer.</summary>
public sealed class ChooseHeroModel(
    DraftRun run,
    ColiseumSaver saver,
    IColliseumConfig config,
    IColliseumHeroesRepository heroes,
    ICurrencyRepository currencyRepository,
    IBattleBuyController buyController,
    IAnalyticsTracker analyticsTracker
) : ColliseumResetModel(run, currencyRepository, buyController, analyticsTracker)
{
    protected override int resetNumber
    {
        get => saver.SavedHeroesResetNumber;
        set => saver.SaveHeroesResetNumber(value);
    }
    protected override int resetPricesTotal => config.heroesResetPricesTotal;
    protected override string resetEventName => "RerollCharacter";
    protected override IReadOnlyList<string>? stored
    {
        get => saver.SavedHeroesToChoose;
        set => saver.SaveHeroesToChoose(value);
    }

    /// <summary>
    /// The place that is being filled, counted from 0: with two heroes in the team it is 2. Drawing
    /// and both checks use it, so they follow the team without being told.
    /// </summary>
    private int pickNumber => run.userHeroesIds.Count;

    /// <summary>
    /// The price depends on the resets made so far, so it has to be asked for again after the count
    /// changes.
    /// </summary>
    protected override IBill CountNextResetPrice() => config.GetHeroesResetPrice(resetNumber);

    /// <summary>
    /// The ids in except are passed on to the repository as those to leave out; null means that
    /// there are none to name.
    /// </summary>
    protected override IReadOnlyList<string> Draw(IEnumerable<string>? except) =>
        heroes.GetRandomHeroesForUserToChoose(OfferSize, pickNumber, except);

    protected override bool CanBeOffered(string id) => heroes.Has(id, pickNumber);

    protected override bool HasOthersThan(IEnumerable<string> ids) => heroes.HasOthersThan(ids, pickNumber);
}
