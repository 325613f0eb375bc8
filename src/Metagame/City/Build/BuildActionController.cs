using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.City.Build;

/// <summary>Lets the player choose what to build next, and takes the money for it.</summary>
public sealed class BuildActionController : ListeningObject, ICityBuilderActionController
{
    private readonly IBuildActionModel model;
    private readonly KeptView<IBuildActionView> window;
    private readonly IAudioPlayer audioPlayer;

    /// <param name="marker">Calls the player when he could build.</param>
    public BuildActionController(
        IBuildActionModel model,
        ViewLoader<IBuildActionView> viewLoader,
        IAudioPlayer audioPlayer,
        ICityBuildingStructure structure,
        ICityLevelProvider cityLevelProvider,
        ICurrencyRepository purse,
        EventMarker? marker
    )
    {
        (this.model, window, this.audioPlayer) = (model, new(viewLoader.LoadView), audioPlayer);
        if (marker is null)
            return;
        Listen(() => structure.OnBuildingUpgradeStarted += CountAgain, () => structure.OnBuildingUpgradeStarted -= CountAgain);
        Listen(() => structure.OnBuildingUpgradeFinished += CountAgain, () => structure.OnBuildingUpgradeFinished -= CountAgain);
        Listen(() => cityLevelProvider.OnCityLevelChanged += Count, () => cityLevelProvider.OnCityLevelChanged -= Count);
        Listen(() => purse.OnCurrencyAmountChanged += Paid, () => purse.OnCurrencyAmountChanged -= Paid);
        Count(0);

        void Paid(string currencyId, int oldAmount, int newAmount, bool playSound) => Count(0);
        void CountAgain(ICityBuilding building) => Count(0);
        void Count(int cityLevel) => marker.SetEventsTotal(structure.CanBegin(purse) ? 1 : 0);
    }

    public CityBuilderAction action => CityBuilderAction.Build;

    public void ShowView(string sourceName)
    {
        audioPlayer.PlaySound("open_build_citybuilder");
        window.Use(Open, loaded =>
        {
            loaded.OnBuildingSelected += Select;
            loaded.OnBuildingInfoRequired += building =>
                loaded.ShowBuildingDescription(model.GetLocalizedNameFor(building), model.GetBuildingDescriptionFor(building));
        });
    }

    private void Open(IBuildActionView shown)
    {
        shown.Show(
            model
                .GetBuildings()
                .Select(building => new BuildingOffer(
                    building,
                    model.GetLocalizedNameFor(building),
                    model.GetCurrencySprites(building),
                    model.HasEnoughCityLevelFor(building),
                    model.GetObstacle(building)
                ))
        );
        shown.Open();
    }

    private void Select(ICityBuilding building)
    {
        if (model.GetRefusal(building) is { } reason)
            window.view!.ShowWarning(reason);
        else
            model.Build(building, window.view!.Close);
    }
}
