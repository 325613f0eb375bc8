/*
 * Loads a chapter's map by its number and sets it to a fixed moment of the campaign. Build makes
 * the camera, the grid, the fog, the provinces' owners and stores, and last the screen on top;
 * grid and view stay null until it has made them. AddFog opens the first holes and keeps them all
 * in order, so that Stir can burn the next one. Stir therefore needs a finished Build. The
 * subclasses pass the chapter's numbers, and BurningPage also calls Stir.
 */
using Viruzurive.Art.Chapters;
using Viruzurive.Core.Screens;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>A chapter's map half conquered: some land is ours, an army stands in our way, and the rest lies under the fog.</summary>
/// <param name="own">The player's provinces.</param>
/// <param name="burnt">How many holes have been burnt into the fog.</param>
public abstract class ChapterPage(int map, int[] own, int army, int burnt) : GalleryPage
{
    // The figures of each chapter's army.
    private static readonly string[][] marching =
    [
        ["village-guard", "farmhand", "farmhand"],
        ["mercenary", "bandit", "mercenary"],
        ["orc-breaker", "orc-grunt", "orc-hornblower"],
        ["skeleton", "bone-reaper", "skeleton"],
        ["templar", "standard-bearer", "templar"],
    ];

    /// <summary>
    /// Holds the holes in the order of the chapter's config. The first ones, as many as burnt says,
    /// are open, so holes[burnt] is the next to burn.
    /// </summary>
    private readonly List<Hole> holes = [];

    public override string name => $"chapter-{map}";
    public override float seconds => 3;

    protected BezierProvincesGrid? grid { get; private set; }
    protected WarmodeView? view { get; private set; }

    /// <summary>Makes the map as busy as it can be: an army marches, and the next land burns open.</summary>
    public void Stir()
    {
        // The army heads for the last entry of own, so the order of that array matters: in
        // FirstChapterPage it goes from 6 to 4.
        grid!.MoveEnemyArmy(army, own[^1], null);
        if (burnt < holes.Count)
            holes[burnt].ShowBurning();
    }

    public override void Build(Stage stage)
    {
        stage.machine.AddGameResources();
        ResourceLibrary resources = stage.world.resources;
        SceneObject eye = new("camera") { tag = Camera.MainTag };
        // An orthographic size reaches from the middle of the picture to its edge, hence half of
        // the height.
        eye.Add(
            new Camera
            {
                orthographicSize = ChapterPictures.ScreenHeight(stage.machine.screen.width / (float)stage.machine.screen.height) / 2,
            }
        );
        string folder = $"Metagame/Warmode/Maps/map_{map}";
        IMapGridConfig config = new MapGridConfigLoader.MapGridConfig(resources.Load<MapGridParametersConfig>(folder + "/grid_config")!);
        Make<MapGridBack>(config.backLocator.path);
        MapGridObjects objects = Make<MapGridObjects>(config.objectsLocator.path);
        grid = Make<BezierProvincesGrid>("Metagame/Warmode/Prefabs/provinces_grid");
        // Chapters count from 1 and the rows of marching from 0, so map 1 takes the village
        // guard's row, and a sixth chapter would need a sixth row. The callback is in place before
        // Fill shows the army.
        grid.armyOnMap = () => marching[map - 1];
        grid.SetProvincesLayout(resources.Load<ProvincesViewLayout>(config.provincesViewLayout)!);
        GridLoadingOperation.Fill(grid, objects, config, resources);
        // The provinces' views are made before Fill, which sets owners and stores by province id.
        grid.InstantiateProvincesViews(new ProvincesProvider());
        AddFog(resources, folder);
        Fill(resources.Load<ProvincesParametersConfig>(folder + "/provinces_config")!.provinces);
        AddScreen(Make<UIManager>("Metagame/UI/UIManager").transform, resources);

        T Make<T>(string path)
            where T : class => ((IViewTemplate<T>)resources.Load<ITemplate>(path)!).Instantiate();
    }

    private void AddScreen(Transform canvas, ResourceLibrary resources)
    {
        view = ((IViewTemplate<WarmodeView>)resources.Load<ITemplate>("Metagame/UI/WarmodeView")!).Instantiate(canvas);
        view.SetGrid(grid!);
        view.SetTouchProvider(TouchProvider.Create(null));
        view.SetCityName("Larkington", allowChange: false);
        view.SetCityLevel(7);
        // The currencies are numbered from 1 and the array from 0, so the first amount goes to
        // res1 and the ninth to res9.
        int[] purse = [86250, 1340, 18, 412, 96, 40, 25, 12, 7];
        for (int i = 0; i < purse.Length; i++)
            view.SetCurrencyAmount($"res{i + 1}", purse[i], CurrencyChangedAnimation.None);
        view.SetSpellbookActivities(2);
        view.ShowGrabAllResourcesButton(true);
        view.OpenInstantly();
    }

    private void AddFog(ResourceLibrary resources, string folder)
    {
        Transform fog = ((IViewTemplate<ConquestMapBook>)resources.Load<ITemplate>("Metagame/Warmode/Prefabs/map_book")!)
            .Instantiate()
            .fogOfWarElements[0]
            .transform;
        HoleShapes shapes = resources.Load<HoleShapes>(folder + "/holes")!;
        foreach (HoleSettings hole in resources.Load<HolesParametersConfig>(folder + "/holes_config")!.holes)
        {
            Hole made = Hole.Create(
                hole.id,
                hole.name,
                hole.connectedProvincesIds,
                hole.unlockedProvincesIds,
                (IViewTemplate<Hole>)resources.Load<ITemplate>(hole.prefabPath)!,
                new(hole.position, 0),
                hole.rotation,
                hole.scale,
                hole.renderingOrder,
                fog
            );
            made.mask.Take(shapes.holes[hole.id]);
            // The count is read before this hole is added, so it equals the hole's own index: with
            // burnt at 2, holes 0 and 1 are opened and hole 2 stays closed.
            if (holes.Count < burnt)
                made.ShowBurnt();
            holes.Add(made);
        }
    }

    private void Fill(ProvinceSettings[] provinces)
    {
        foreach (ProvinceSettings province in provinces)
        {
            bool ours = own.Contains(province.id);
            grid!.SetBelongToUser(province.id, ours);
            for (int i = 0; i < province.resources.Length; i++)
            {
                ProvinceResource resource = province.resources[i];
                grid.AddProvinceCurrency(province.id, resource.currencyId, resource.limit);
                // An own province's store is filled in quarters chosen from its id, and the other
                // provinces get 0. With i at 0 and a limit of 100, province 1 has 3 % 5 = 3
                // quarters, which is 75, and province 3 has 9 % 5 = 4 quarters, the full 100.
                grid.SetProvinceCurrencyAmount(
                    province.id,
                    resource.currencyId,
                    ours ? resource.limit * ((province.id * 3 + i * 5) % 5) / 4 : 0
                );
            }
        }
        // Comes after the loop, when the owner of each province has been set.
        grid!.UpdateBoundaries();
        grid.ShowEnemyArmyAt(army, animate: false, null);
    }
}

internal sealed class FirstChapterPage() : ChapterPage(1, [0, 1, 2, 3, 4], 6, 2);

internal sealed class SecondChapterPage() : ChapterPage(2, [0, 1, 2, 3, 5, 6], 8, 3);

internal sealed class ThirdChapterPage() : ChapterPage(3, [0, 1, 2, 3, 4], 7, 2);

internal sealed class FourthChapterPage() : ChapterPage(4, [0, 1, 2, 4, 5], 7, 2);

internal sealed class FifthChapterPage() : ChapterPage(5, [0, 1, 2, 3, 4, 5, 7, 8, 9, 10, 12], 14, 3);

/// <summary>The map while the fog over the next land burns away.</summary>
internal sealed class BurningPage() : ChapterPage(1, [0, 1, 2, 3, 4, 5, 6], 7, 2)
{
    /// <summary>
    /// Map 1 would give chapter-1, the name that FirstChapterPage already has.
    /// </summary>
    public override string name => "chapter-burns";
    public override float seconds => 1.7f;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        Stir();
    }
}
