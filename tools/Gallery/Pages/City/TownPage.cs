using Viruzurive.Art.City;
using Viruzurive.Common.Content;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Platform;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.City.Announcements;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.Gallery.Pages.City;

/// <summary>The town with all buildings that its level allows.</summary>
public abstract class TownPage(int cityLevel) : GamePage
{
    public override string name => $"town-{cityLevel}";

    /// <summary>The saved buildings of a town of this level.</summary>
    public static string SaveFor(int cityLevel) =>
        "{"
        + string.Join(
            ',',
            TownPlan
                .Read(ContentFolder.Find())
                .Places.Select(place => $"\"{place.Name}_GL\":\"{place.Unlocks.Count(level => level <= cityLevel)}\"")
        )
        + "}";

    protected override void Prepare(GamePlatform platform) => platform.preferences.SetText("collection_buildings", SaveFor(cityLevel));

    /// <summary>Closes all windows that open by themselves.</summary>
    protected override void Play(Stage stage) => RunUntil(stage, () =>
        {
            if (UIManager.main is IWidgetsStatusProvider { topWidget: { state: State.Opened } top and not IMetagameView })
                top.GoBack();
            return services.Get<ICityBuilderStatusProvider>() is { activated: true };
        });
}

/// <summary>
/// The town of a player of several weeks. Some features count his heroes' levels as the town's level, so these are high too.
/// </summary>
public abstract class OldTownPage(int cityLevel) : TownPage(cityLevel)
{
    protected override void Prepare(GamePlatform platform)
    {
        base.Prepare(platform);
        platform.preferences.SetText("collection_heroes", """{"WREN_LVL":"20","ALDOUS_LVL":"20","SIGRUN_LVL":"20","MOREL_LVL":"20"}""");
        platform.preferences.SetInt("__RSRLAL_", 1000); // he has been asked where to keep copies
    }
}

public sealed class FirstTownPage() : TownPage(18);

public sealed class GrowingTownPage() : TownPage(95);

public sealed class WholeTownPage() : TownPage(215);

/// <summary>Four houses at once, from the first nail to the celebration.</summary>
public sealed class BuildersPage() : TownPage(60)
{
    public override string name => "town-builders";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        ICityBuildingStructure houses = stage.world.scenes.Find<GameRunner>()!.servicesProvider.Require<ICityBuildingStructure>();
        foreach (string house in (string[])["Heal", "Barrack", "Tavern", "Obelisk", "StatueFeat"])
            houses.UpgradeBuildingLevel(house);
        stage.Run(1);
        houses.InterruptBuildingUpgrade("Tavern");
    }
}

public class BuildMenuPage(string pageName) : TownPage(1)
{
    public BuildMenuPage()
        : this("town-build-menu") { }

    public override string name => pageName;

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        Button build = stage.world.scenes.FindAll<Button>().First(button => button.sceneObject.name == "Build");
        stage.Click(build.rectangle.worldMiddle);
        stage.Run(1);
    }
}

/// <summary>A house chosen from the menu, as a player builds it.</summary>
public sealed class BuildHousePage() : BuildMenuPage("town-build-house")
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Click(stage.world.scenes.FindAll<Button>().First(button => button.sceneObject.name == "Heal").rectangle.worldMiddle);
        stage.Run(2);
    }
}

/// <summary>The town with all buttons that there can be, and the heroes' group open.</summary>
public sealed class TownButtonsPage() : TownPage(60)
{
    public override string name => "town-buttons";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        CityBuilderView view = stage.world.scenes.Find<CityBuilderView>()!;
        view.ShowActions(Enum.GetValues<CityBuilderAction>());
        view.ShowHeroButtonsGroup();
        view.ShowSpeedUpButtonFor("Heal", stage.world.Picture("icon/gold/small"), 12, hide: false);
    }
}

/// <summary>The town with all announcements that there can be. One of them glints.</summary>
public sealed class AnnouncementsPage() : TownPage(60)
{
    public override string name => "town-announcements";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        CityBuilderView view = stage.world.scenes.Find<CityBuilderView>()!;
        (string Icon, bool IsTimed)[] samples =
        [
            ("second_chest", true),
            ("double_gold", true),
            ("own_chest", false),
            ("pocket", false),
            ("parcel_fire", false),
            ("parcel_spring", false),
        ];
        foreach ((string icon, bool isTimed) in samples)
            view.AddAnnouncementButton(
                new AnnouncementInfo
                {
                    id = icon,
                    iconSprite = stage.world.resources.LoadPicture("Metagame/Sprites/UI/offers/" + icon),
                    rating = int.MaxValue - Array.IndexOf(samples, (icon, isTimed)), // before the parcels
                    timeLimited = isTimed,
                    showMarker = icon == "pocket",
                }
            );
        view.SetTimeTillAnnouncementEnd("second_chest", 259_199);
        view.SetTimeTillAnnouncementEnd("double_gold", 3_725);
        stage.Run(.2f);
        view.announcementsPanel.buttons[^1].blinkEffect.animator.Trigger(AnnouncementButtonBlinkEffect.Activate);
        stage.Run(.3f);
    }
}
