/*
 * Connects the town's gate with the war mode. ConquestActionLoadingOperation builds the model,
 * registers it, lets the spell book report to it, and then builds the controller around it. From
 * there control runs both ways: using the gate asks the model to start the war mode, and a change
 * in the model's counts refreshes the badge above the gate.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.City;
using Viruzurive.Player.Online;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Metagame.Warmode.Gate;

/// <summary>The gate leads to the map.</summary>
public sealed class ConquestActionController : ObjectUnderProfiler, ICityBuilderActionController
{
    private readonly IConquestActionModel model;
    private readonly EventMarker? eventsMarker;

    /// <param name="eventsMarker">The badge above the gate; null where there is no town.</param>
    public ConquestActionController(IConquestActionModel model, EventMarker? eventsMarker)
    {
        (this.model, this.eventsMarker) = (model, eventsMarker);
        model.OnEventsAmountChanged += UpdateEventsAmount; // both go with the town
        // The model has counted what was already waiting in its own constructor, before anyone
        // could listen, so the badge has to be filled once by hand.
        UpdateEventsAmount();
    }

    public CityBuilderAction action => CityBuilderAction.Conquest;

    /// <summary>
    /// The name of the source isn't used. Whether the map really opens is up to the model, which
    /// checks the connection first.
    /// </summary>
    public void ShowView(string sourceName) => model.StartWarmodeRegime();

    /// <summary>
    /// The number is the sum of both counts: 2 pending events and 3 from the spell book show as 5.
    /// Without a badge the sum isn't even worked out.
    /// </summary>
    private void UpdateEventsAmount() => eventsMarker?.SetEventsTotal(model.pendingEventsTotal + model.spellbookEventsTotal);
}

public sealed class ConquestActionLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        // Adventures are asked for with Get, not Require, since the model accepts null for them
        // and then leaves them out of its count.
        ConquestActionModel model = new(
            servicesProvider.Require<IProvincesIncomeChangeHandler>(),
            servicesProvider.Require<IArmiesSpawner>(),
            servicesProvider.Require<IWarmodeRegimeStarter>(),
            servicesProvider.Require<IWarmodeStorage>(),
            servicesProvider.Require<IProvincesProvider>(),
            servicesProvider.Get<IAdventure>(),
            servicesProvider.Require<IClock>(),
            servicesProvider.Require<NewsQueue>(),
            servicesProvider.Require<IMessageDialog>(),
            servicesProvider.Require<IAudioPlayer>(),
            servicesProvider.Require<ISpellBookModel>(),
            servicesProvider.Require<IConnectionStateHandler>()
        );
        servicesProvider.Register(model, GameData.CityBuilder);
        servicesProvider.Require<ISpellBookController>().OnChanged += model.SpellbookActivitiesChanged; // both go with the town
        // The badge is null when there is no CityBuilderView or it has no marker for this action;
        // the gate works without it.
        servicesProvider.Register(
            new ConquestActionController(model, servicesProvider.Get<CityBuilderView>()?.FindMarker(CityBuilderAction.Conquest)),
            GameData.CityBuilder
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
