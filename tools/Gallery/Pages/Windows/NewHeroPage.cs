/*
 * Raises the level of a house for heroes until the view of a new hero appears in the running town.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>The scene in which a house is finished and a new hero steps out of it.</summary>
public sealed class NewHeroPage : GamePage
{
    public override string name => "new-hero";

    protected override bool isInTown => true;

    protected override void Play(Stage stage)
    {
        ICityBuildingStructure houses = services.Require<ICityBuildingStructure>();
        // The town's screen must be active before its buildings are touched.
        RunUntil(stage, () => services.Get<ICityBuilderStatusProvider>() is { activated: true });
        string house = houses.FindBuildingsForAction(CityBuilderAction.Heroes).First().name;
        while (services.Get<NewHeroView>() is null)
        {
            houses.UpgradeBuildingLevel(house);
            houses.InterruptBuildingUpgrade(house);
            // Each upgrade gets up to 44 steps of .05, or 2.2 seconds, and the check between steps
            // stops as soon as the view exists.
            for (int i = 0; i < 44 && services.Get<NewHeroView>() is null; i++)
                stage.Run(.05f);
        }
    }
}
