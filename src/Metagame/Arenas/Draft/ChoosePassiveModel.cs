/*
 * Draws the passives on offer and keeps both the offer and the number of rerolls in the battle
 * save, so that a restart brings back the same cards at the same price. The steps of an offer
 * belong to the base class; the overrides here tell it where the values are stored, how to draw
 * and what a reroll costs.
 */
using Viruzurive.Metagame.BattleSetup.Revival;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>The passives from which the player chooses one for the waves to come.</summary>
public sealed class ChoosePassiveModel(
    DraftRun run,
    ColiseumSaver saver,
    IColliseumConfig config,
    IColliseumPassivesRepository passives,
    ICurrencyRepository currencyRepository,
    IBattleBuyController buyController,
    IAnalyticsTracker analyticsTracker
) : ColliseumResetModel(run, currencyRepository, buyController, analyticsTracker)
{
    protected override int resetNumber
    {
        get => saver.SavedPassivesResetNumber;
        set => saver.SavePassivesResetNumber(value);
    }
    protected override int resetPricesTotal => config.passivesResetPricesTotal;
    protected override string resetEventName => "RerollPassive";
    /// <summary>
    /// Null means that nothing has been drawn yet, as in a save that was just begun.
    /// </summary>
    protected override IReadOnlyList<string>? stored
    {
        get => saver.SavedPassivesToChoose;
        set => saver.SavePassivesToChoose(value);
    }

    /// <summary>
    /// Reads the saved number at each call, so the price follows resetNumber as soon as that
    /// changes.
    /// </summary>
    protected override IBill CountNextResetPrice() => config.GetPassivesResetPrice(resetNumber);

    protected override IReadOnlyList<string> Draw(IEnumerable<string>? except) =>
        [.. passives.GetRandomPassivesForUser(OfferSize, except).Select(static passive => passive.id)];

    protected override bool CanBeOffered(string id) => passives.Has(id);

    protected override bool HasOthersThan(IEnumerable<string> ids) => passives.HasOthersThan(ids);
}
