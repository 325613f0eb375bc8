using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Build;

/// <summary>Lets the player choose what to build next, and takes the money for it.</summary>
public sealed class BuildActionController(IBuildActionModel model, ViewLoader<IBuildActionView> viewLoader, IAudioPlayer audioPlayer)
    : ObjectUnderProfiler,
        ICityBuilderActionController
{
    private readonly KeptView<IBuildActionView> window = new(viewLoader.LoadView);

    public CityBuilderAction action => CityBuilderAction.Build;

    public void ShowView(string sourceName)
    {
        audioPlayer.PlaySound("open_build_citybuilder");
        window.Use(Open, loaded =>
        {
            loaded.OnBuildingSelected += Select;
            loaded.OnDisappeared += model.ReleaseBuildingPortraits;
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
                    model.GetBuildingResourceFor(building),
                    model.GetLocalizedNameFor(building),
                    model.GetBuildTime(building),
                    model.GetCurrencySprites(building),
                    model.HasEnoughCityLevelFor(building),
                    model.GetObstacle(building)
                )),
            model.GetLevelNote()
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
