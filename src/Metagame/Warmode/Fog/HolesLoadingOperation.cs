/*
 * Creates the holes of the map's fog while the war mode loads. Perform goes through the holes
 * config, makes a Hole for each entry that has a template, gives it its shape, opens it if storage
 * says it has burnt, and adds it to a new HolesRepository. The repository is registered last, when
 * its list is complete. All of this happens in one step, before the single yield.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Warmode.Map.Layout;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Fog;

public sealed class HolesLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    /// <summary>The name of the transform under which the holes lie.</summary>
    public const string HolesContainer = "HolesContainer";

    public override IEnumerator Perform()
    {
        IHolesStorage storage = servicesProvider.Require<IHolesStorage>();
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IHolesConfig config = configs.GetConfig<IHolesConfig>("")!;
        IWarmodeGraphics graphics = servicesProvider.Require<IWarmodeGraphics>();
        Transform? container = servicesProvider.Get<Transform>(HolesContainer);
        // Shapes are optional. Without the resource, or without an entry for a hole's id, the mask
        // keeps the cut that came with its template.
        HoleShapes? shapes = World.current.resources.Load<HoleShapes>(configs.GetConfig<IMapGridConfig>("")!.provincesViewLayout);
        HolesRepository repository = new(servicesProvider.Require<IProvincesProvider>(), storage);
        for (int i = 0; i < config.holesTotal; i++)
        {
            // An entry without a template is left out altogether: it is neither registered nor
            // added to the repository, so it can't uncover its provinces.
            if (graphics.GetHolePrefab(config.GetHolePrefabPath(i)) is not { } template)
                continue;
            Hole hole = Hole.Create(
                config.GetHoleId(i),
                config.GetHoleName(i),
                config.GetHoleConnectedProvincesIds(i),
                config.GetHoleUnlockedProvincesIds(i),
                template,
                new(config.GetHolePosition(i), 0),
                config.GetHoleRotation(i),
                config.GetHoleScale(i),
                config.GetRenderingOrder(i),
                container
            );
            if (shapes?.holes.GetValueOrDefault(hole.id) is { } shape)
                hole.mask.Take(shape);
            if (storage.IsBurnt(hole.id))
                hole.ShowBurnt(); // what is said and won on the way in has the land behind it
            // Each hole is registered under the same GameData.Warmode as the repository that uses
            // it.
            servicesProvider.Register(hole, GameData.Warmode);
            repository.AddHole(hole);
        }
        servicesProvider.Register(repository, GameData.Warmode);
        // The whole share of progress is added at once, after the last hole, however many there
        // are.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

/// <summary>How the holes of a map bite into its fog, by their ids.</summary>
public sealed record HoleShapes(IReadOnlyDictionary<int, HoleShape> holes);

/// <param name="from">The point at which the hole begins to burn.</param>
public sealed record HoleShape(FogBite[] bites, Vector2 from);
