/*
 * Runs the window in which the player picks a building. ShowView fills and opens it with offers
 * made from the model, and a choice goes back to the model, which either gives a reason for
 * refusal or starts to build. While the window is open, each finished house fills it anew.
 */
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Build;

/// <summary>Lets the player choose what to build next, and takes the money for it.</summary>
public sealed class BuildActionController : ListeningObject, ICityBuilderActionController
{
    private readonly IBuildActionModel model;
    private readonly KeptView<IBuildActionView> window;
    private readonly IAudioPlayer audioPlayer;
    /// <summary>
    /// Also guards window.view: it becomes true only once a view has been handed to Open.
    /// </summary>
    private bool isOpen;

    public BuildActionController(
        IBuildActionModel model,
        ViewLoader<IBuildActionView> viewLoader,
        IAudioPlayer audioPlayer,
        ICityBuildingStructure houses
    )
    {
        (this.model, window, this.audioPlayer) = (model, new(viewLoader.LoadView), audioPlayer);
        Listen(() => houses.OnBuildingUpgradeFinished += HouseFinished, () => houses.OnBuildingUpgradeFinished -= HouseFinished);
    }

    public CityBuilderAction action => CityBuilderAction.Build;

    public void ShowView(string sourceName)
    {
        audioPlayer.PlaySound("open_build_citybuilder");
        window.Use(Open, loaded =>
        {
            loaded.OnBuildingSelected += Select;
            // The portraits are released as the window goes, so each opening must ask the model
            // for them again, which Fill does.
            loaded.OnDisappeared += () =>
            {
                isOpen = false;
                model.ReleaseBuildingPortraits();
            };
            loaded.OnBuildingInfoRequired += building =>
                loaded.ShowBuildingDescription(model.GetLocalizedNameFor(building), model.GetBuildingDescriptionFor(building));
        });
    }

    private void Open(IBuildActionView shown)
    {
        isOpen = true;
        // Filled before it opens, so the player doesn't see old offers.
        Fill(shown);
        shown.Open();
    }

    /// <summary>A finished house can grow again, and others may have waited for it.</summary>
    private void HouseFinished(ICityBuilding house)
    {
        if (isOpen)
            Fill(window.view!);
    }

    private void Fill(IBuildActionView shown) =>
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

    private void Select(ICityBuilding building)
    {
        // No reason means that building may go ahead. The window then closes only when the model
        // calls the Close it was given; after a refusal it stays open with the warning.
        if (model.GetRefusal(building) is { } reason)
            window.view!.ShowWarning(reason);
        else
            model.Build(building, window.view!.Close);
    }
}
