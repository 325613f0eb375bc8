using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Platform;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Warmode.ArmyInfo;
using Viruzurive.Metagame.Warmode.Chapters;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Messages.Talks;
using Viruzurive.PlayerView.Storehouse;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>The campaign's map, or what lies over it.</summary>
public abstract class WarmodePage : GamePage
{
    /// <summary>Goes from the town to the map, or back.</summary>
    public static void Enter(Stage stage, GameRegime regime)
    {
        GameRunner runner = stage.world.scenes.Find<GameRunner>()!;
        if (regime == GameRegime.Warmode)
            runner.StartWarmodeRegime();
        else
            runner.StartCityBuilderRegime();
        RunUntil(stage, () => !runner.isLoading && runner.currentRegime == regime);
    }

    /// <summary>Lets the land lie open where the first holes in the fog have burnt before.</summary>
    public static void OpenLand(int count)
    {
        IHolesConfig holes = services.Require<IConfigsRepository>().GetConfig<IHolesConfig>("")!;
        for (int i = 0; i < Math.Min(count, holes.holesTotal); i++)
            services.Require<IHolesStorage>().SetBurnt(holes.GetHoleId(i), true);
    }

    protected override void Play(Stage stage)
    {
        IWarmodeStorage storage = services.Require<IWarmodeStorage>();
        storage.warmodeWorldWatched = true;
        GoFurther(storage);
        Enter(stage, GameRegime.Warmode);
    }

    /// <summary>Stores what has already happened on the map before the page begins.</summary>
    protected virtual void GoFurther(IWarmodeStorage storage) { }
}

/// <summary>The map as a new player opens it.</summary>
public sealed class NewMapPage : WarmodePage
{
    public override string name => "warmode";
    public override float seconds => 5; // until it has burnt open
}

/// <summary>The introduction that a player sees on his first visit to the map.</summary>
public sealed class WorldPage : WarmodePage
{
    public override string name => "world";

    protected override void GoFurther(IWarmodeStorage storage) => storage.warmodeWorldWatched = false;
}

/// <summary>The end of a chapter: the way to the next land is open, and the player's guide says goodbye.</summary>
public sealed class FarewellPage : WarmodePage
{
    public override string name => "farewell";

    // The land that the player is in is read when the game starts.
    protected override void Prepare(GamePlatform platform) =>
        platform.preferences.SetInMap("collection_" + WarmodeStorage.STORAGE_ID, "CWC", "1");

    protected override void GoFurther(IWarmodeStorage storage)
    {
        for (int id = 0; id <= 16; id++)
        {
            storage.SetProvinceBelongToUser(id, true);
            storage.SetProvinceWasConquestByUser(id);
        }
        IHolesConfig holes = services.Require<IConfigsRepository>().GetConfig<IHolesConfig>("")!;
        for (int i = 0; i < holes.holesTotal; i++)
            services.Require<IHolesStorage>().SetBurnt(holes.GetHoleId(i), true);
    }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        RunUntil(stage, () => ((IWidgetsStatusProvider)services.Require<UIManager>()).topWidget is IScenarioViewView);
        stage.Run(.7f);
    }
}

/// <summary>The world's map before the last chapter.</summary>
public sealed class LastWorldPage : WarmodePage
{
    public override string name => "world-last";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Run(4);
        services.Require<IWarmodeWorld>().Show(4, null);
    }
}

/// <summary>The map after half a day, when there is much to gather.</summary>
public class CollectPage : WarmodePage
{
    private const int HalfADay = 12 * 3600;

    public override string name => "collect";

    protected override void GoFurther(IWarmodeStorage storage)
    {
        IProvincesProvider provinces = services.Require<IProvincesProvider>();
        foreach (IProvince province in Enumerable.Range(0, 7).Select(id => provinces.GetProvinceBy(id)!))
        {
            province.belongToUser = true;
            foreach (string currency in province.GetCurrenciesLimits().currenciesMix)
                storage.SetIncomeAccumulationStart(province.id, currency, services.Require<IClock>().gameTime - HalfADay);
        }
    }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Run(5);
        stage.Click("ui/ID_COLLECT_ALL");
    }
}

/// <summary>The window that shows what waits in each province.</summary>
public sealed class StoresOfProvincesPage : CollectPage
{
    public override string name => "stores-provinces";

    protected override void Play(Stage stage)
    {
        services.Require<IWarmodeStorage>().warmodeWorldWatched = true;
        GoFurther(services.Require<IWarmodeStorage>());
        Enter(stage, GameRegime.Warmode);
        stage.Run(5);
        services.Require<IResourcesController>().Activate();
        stage.Run(1);
        Vector3 tab = stage.world.scenes.Find<ResourcesView>()!.tabs.transform.children.Last().position;
        stage.Click(new Vector2(tab.X, tab.Y));
    }
}

/// <summary>The map while the mouse rests on a neighbour's land.</summary>
public sealed class PointedPage : WarmodePage
{
    public override string name => "province-name";

    protected override void GoFurther(IWarmodeStorage storage) => storage.SetActiveArmy(1, "TURNIP_LEVY");

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Run(5);
        Vector3 place = services.Require<BezierProvincesGrid>().provincesViews[1].transform.position;
        stage.Move(Camera.Main(stage.world)!.WorldToScreen(new(place.X, place.Y)));
    }
}

/// <summary>The map while an army arrives on the player's land and takes it.</summary>
public sealed class EnemyTurnPage : WarmodePage
{
    public override string name => "enemy-turn";

    protected override void GoFurther(IWarmodeStorage storage)
    {
        for (int id = 0; id < 7; id++)
        {
            storage.SetProvinceBelongToUser(id, true);
            storage.SetProvinceWasConquestByUser(id);
        }
        storage.SetPendingSpawnedArmy(4, "TURNIP_LEVY");
        storage.SetPendingSpawnedArmyTime(1);
    }
}

/// <summary>The window that tells which fighters an army has.</summary>
public sealed class ArmyInfoPage : WarmodePage
{
    public override string name => "army-info";

    protected override void GoFurther(IWarmodeStorage storage) => storage.SetActiveArmy(1, "TURNIP_LEVY");

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Run(4);
        services.Require<IArmyInfoController>().Activate("TURNIP_LEVY", canAttack: true);
    }
}

/// <summary>The list of chapters, the first of which is finished.</summary>
public sealed class ChaptersPage : WarmodePage
{
    public override string name => "chapters";

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Run(4);
        services.Require<IWarmodeStorage>().currentChapter = 1;
        services.Require<IChaptersController>().Activate();
    }
}

/// <summary>The map as the player comes home from a victory.</summary>
public sealed class ConquestPage : WarmodePage
{
    public override string name => "province-won";

    protected override void GoFurther(IWarmodeStorage storage)
    {
        for (int id = 0; id < 6; id++)
        {
            storage.SetProvinceBelongToUser(id, true);
            storage.SetProvinceWasConquestByUser(id);
        }
        OpenLand(2);
        storage.freshConquest = 5;
    }
}
