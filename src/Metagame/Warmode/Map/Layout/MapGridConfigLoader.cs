using Viruzurive.Engine.Drawing;

namespace Viruzurive.Metagame.Warmode.Map.Layout;

/// <summary>
/// A chapter's map. The places of its binary assets are paths without an ending; <see cref="MapLayoutFiles"/> makes them.
/// </summary>
/// <param name="gridPosition">Where the grid lies on the map's picture, in units of the world.</param>
/// <param name="gridScale">The map's scale, for maps that are too large for small screens.</param>
/// <param name="frontOrnaments">What else runs along the edge of the player's land.</param>
public sealed record MapGridParametersConfig(
    string provincesData,
    string provincesViewLayout,
    string outlinesTriangles,
    string outlinesGlowTriangles,
    string frontsTriangles,
    string clicksMapData,
    ComponentsLocatorConfig backPrefabLocator,
    ComponentsLocatorConfig decorsPrefabLocator,
    Vector2 gridPosition,
    string outlinesColor = "#FFFFFF",
    string outlinesGlowColor = "#FFFFFF",
    float gridScale = 1,
    FrontOrnamentSettings[]? frontOrnaments = null
);

/// <param name="triangles">The path of the ornament's triangles, in the same format as the borders'.</param>
/// <param name="userColor">The ornament's colour on the player's side.</param>
/// <param name="pointedColor">The ornament's colour round a province under the mouse.</param>
public sealed record FrontOrnamentSettings(
    string triangles,
    int sortingOrder,
    string userColor,
    string enemyColor,
    string pointedColor = "#00000000"
);

public interface IMapGridConfig
{
    string provincesData { get; }
    string provincesViewLayout { get; }
    string outlinesTriangles { get; }
    string outlinesGlowTriangles { get; }
    string frontsTriangles { get; }
    string clickMap { get; }
    ComponentsLocatorConfig backLocator { get; }
    ComponentsLocatorConfig objectsLocator { get; }
    Vector2 gridPosition { get; }

    /// <summary>The colour of the provinces' outlines: red, green, blue, opacity.</summary>
    Vector4 outlinesColor { get; }
    Vector4 outlinesGlowColor { get; }
    float gridScale { get; }
    IReadOnlyList<FrontOrnament> frontOrnaments { get; }
}

public sealed record FrontOrnament(string triangles, int sortingOrder, Vector4 userColor, Vector4 enemyColor, Vector4 pointedColor);

public sealed class MapGridConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<MapGridParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>The only value allowed for gridPosition.y: with any other, a touch would find the wrong province.</summary>
    private const float TouchedAt = 10.24f;

    protected override IConfig CreateConfig(MapGridParametersConfig parameters) => new MapGridConfig(parameters);

    public sealed class MapGridConfig : BaseConfig, IMapGridConfig
    {
        public MapGridConfig(MapGridParametersConfig parameters)
            : base(remoteConfigLoader: null)
        {
            if (parameters.gridPosition.Y != TouchedAt)
                throw new ContentException(
                    $"gridPosition.y is {parameters.gridPosition.Y}: only with {TouchedAt} a touch finds the province that is drawn there."
                );
            if (parameters.gridScale <= 0)
                throw new ContentException($"gridScale is {parameters.gridScale}: it must be above 0.");
            provincesData = parameters.provincesData;
            provincesViewLayout = parameters.provincesViewLayout;
            clickMap = parameters.clicksMapData;
            outlinesTriangles = parameters.outlinesTriangles;
            outlinesGlowTriangles = parameters.outlinesGlowTriangles;
            frontsTriangles = parameters.frontsTriangles;
            (backLocator, objectsLocator) = (parameters.backPrefabLocator, parameters.decorsPrefabLocator);
            (gridPosition, gridScale) = (parameters.gridPosition, parameters.gridScale);
            outlinesColor = Colour("outlinesColor", parameters.outlinesColor);
            outlinesGlowColor = Colour("outlinesGlowColor", parameters.outlinesGlowColor);
            frontOrnaments =
            [
                .. (parameters.frontOrnaments ?? []).Select(ornament => new FrontOrnament(
                    ornament.triangles,
                    ornament.sortingOrder,
                    Colour("frontOrnaments.userColor", ornament.userColor),
                    Colour("frontOrnaments.enemyColor", ornament.enemyColor),
                    Colour("frontOrnaments.pointedColor", ornament.pointedColor)
                )),
            ];
        }

        public string provincesData { get; }
        public string provincesViewLayout { get; }
        public string outlinesTriangles { get; }
        public string outlinesGlowTriangles { get; }
        public string frontsTriangles { get; }
        public string clickMap { get; }
        public ComponentsLocatorConfig backLocator { get; }
        public ComponentsLocatorConfig objectsLocator { get; }
        public Vector2 gridPosition { get; }
        public Vector4 outlinesColor { get; }
        public Vector4 outlinesGlowColor { get; }
        public float gridScale { get; }
        public IReadOnlyList<FrontOrnament> frontOrnaments { get; }

        private static Vector4 Colour(string field, string text) =>
            Tint.TryParse(text, out Tint tint)
                ? tint.ToVector4()
                : throw new ContentException($"{field} is \"{text}\", which is no colour: #RRGGBBAA is one.");
    }
}
