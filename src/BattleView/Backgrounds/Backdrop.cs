using Viruzurive.Art.Fields;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Backgrounds;

/// <summary>Creates the background layers that maps can name. Every land has the same ones.</summary>
internal static class Backdrop
{
    /// <summary>The units of the world in one pixel of the window at the widest zoom. The distant layers are drawn for it.</summary>
    public const float UnitsPerPixel = 10 * 186 / 720f;
    private const float RidgeWidth = 1900;
    private const float RidgeHeight = 290;

    /// <summary>The height of a ridge's ground line above the middle of its picture.</summary>
    private const float Crest = 15;
    private const float WindowMiddle = 360;

    /// <summary>How far a ridge reaches below its picture.</summary>
    private const float Hidden = 200;

    /// <summary>
    /// The size of layers that fill the whole view. It is larger than all that the camera sees of the field, but doesn't reach the camera
    /// for effects.
    /// </summary>
    private static readonly Vector2 whole = new(10000, 6000);

    /// <summary>
    /// The ridges from the farthest to the nearest: how far each crest lies below the window's upper edge, and how much the ridge moves.
    /// </summary>
    private static readonly Dictionary<string, (float Top, float Speed)> ridges = new()
    {
        ["ridge_0"] = (46, 6),
        ["ridge_1"] = (134, 12),
        ["ridge_2"] = (240, 20),
        ["ridge_3"] = (376, 30),
        ["ridge_4"] = (528, 42),
    };

    private static readonly string HorizonRidge = $"ridge_{FieldPictures.HorizonPlace.Ridge}";

    private const string Sky = "sky";
    private const string Clouds = "clouds";
    private const string Sunlight = "sunlight";

    /// <summary>The names of all layers that a map can use.</summary>
    public static IEnumerable<string> names => [Sky, Clouds, Sunlight, .. ridges.Keys];

    /// <summary>The size of the area, around the field's middle, over which the clouds' shadows pass.</summary>
    private static readonly Vector2 shaded = new(2400, 1000);
    private const int Seed = 5;

    /// <returns>The new layer; null for a name that has no picture.</returns>
    public static ParallaxLayer? Create(string name, int order, Transform parent, BattlePictures pictures)
    {
        ParallaxLayer? layer = name switch
        {
            Sky => Add(0, 0, 0),
            Clouds => Add(0, 0, 100, BattleLayers.Ground),
            Sunlight => Add(-WindowMiddle * 16 / 9, WindowMiddle, 0),
            _ when ridges.TryGetValue(name, out (float Top, float Speed) ridge) => Add(0, WindowMiddle - ridge.Top - Crest, ridge.Speed),
            _ => null,
        };
        if (layer is null)
            return null;
        if (name == Sky)
            Fill(pictures.sky, Vector2.Zero, whole);
        else if (name == Clouds)
            AddClouds();
        else if (name == Sunlight)
            Put("ridge/light", default, 4);
        else
        {
            string picture = name.Replace('_', '/');
            // The picture's ends match, so it is repeated to both sides to fill very wide windows.
            for (int aside = -1; aside <= 1; aside++)
                Put(picture, new(aside * (RidgeWidth - 1), 0), 1);
            if (name == HorizonRidge)
                Put("horizon", FieldPictures.HorizonPlace.Middle, 1);
            // The mist of each ridge reaches down behind the next one, so that no gap opens between them when the camera moves.
            Vector4 foot = Vector4.Lerp(pictures.sky, pictures.depth, (name[^1] - '0') / (float)(ridges.Count - 1));
            float depth = name == "ridge_4" ? whole.Y : Hidden * UnitsPerPixel;
            Fill(foot, new(0, (1 - RidgeHeight / 2) * UnitsPerPixel - depth / 2), whole with { Y = depth });
        }
        layer.ApplySortingLayerName(null);
        return layer;

        ParallaxLayer Add(float x, float y, float speed, string sortingLayer = BattleLayers.Background) =>
            new SceneObject(name, parent).Add(
                new ParallaxLayer
                {
                    prefabName = name,
                    sortingLayerName = sortingLayer,
                    ShiftX = x * UnitsPerPixel,
                    ShiftY = y * UnitsPerPixel,
                    horizontalSpeed = speed,
                    verticalSpeed = speed,
                }
            );

        SpriteRenderer Put(string picture, Vector2 at, float size)
        {
            SpriteRenderer renderer = new SceneObject(picture, layer.transform).Add<SpriteRenderer>();
            renderer.transform.localPosition = new(at * UnitsPerPixel / 100, 0);
            renderer.transform.localScale = new(UnitsPerPixel * size, UnitsPerPixel * size, 1);
            (renderer.sprite, renderer.sortingOrder, renderer.stands) = (pictures.Get(picture), order, true);
            return renderer;
        }

        // Of the clouds only their shadows are seen: the field lies below them.
        void AddClouds() =>
            new SceneObject("clouds", layer.transform).Add(
                new CloudsLayer
                {
                    areaObject = new SceneObject("area", layer.transform).Add(new PlainRenderer { size = shaded / 100 }),
                    clouds = [new(pictures.Get("ridge/cloud/wide"), 2), new(pictures.Get("ridge/cloud/small"), 3)],
                    randomGenerator = new(Seed),
                    minDelay = 9,
                    maxDelay = 20,
                    minSpeed = .8f,
                    maxSpeed = 1.3f,
                    sortingOrder = GroundView.BaseSortingIndex - 2,
                }
            );

        void Fill(Vector4 colour, Vector2 middle, Vector2 size)
        {
            PlainRenderer plain = new SceneObject("plain", layer.transform).Add(new PlainRenderer { size = size / 100 });
            plain.transform.localPosition = new(middle / 100, 0);
            (plain.color, plain.sortingOrder, plain.stands) = (colour, order, true);
        }
    }
}
