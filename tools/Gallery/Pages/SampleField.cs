/*
 * Draws a small battlefield from a map of letters, without a match behind it. The constructor
 * turns the letters into a FieldMap, has the pictures baked, sets the camera, and then puts down
 * the ridges, the ground, and each cell's thing or token. Middle and OrderOf turn a cell into a
 * place and a drawing order, and SampleFighters uses them too, so figures and things overlap
 * rightly. Put and Find let others add sprites to the field.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Fields;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>A small battlefield for pages: its ground, its things and tokens, and the hills behind it.</summary>
internal sealed class SampleField
{
    private const string Land = "plain";
    private const int Columns = 9;
    private const int Rows = 8;
    /// <summary>
    /// 720 / 1116, about 0.645 pixels to a unit. The 186 is twice the 93 by which a column or a row
    /// steps up or down.
    /// </summary>
    private const float Pixels = 720 / (6 * 186f);
    private static readonly Vector2 columnStep = new(143, -93);
    private static readonly Vector2 rowStep = new(143, 93);

    public static readonly string[] Tokens = ["fire", "air", "earth", "water", "health", "moves"];

    // The field as it is seen: the first line is the farthest row, and its first letter the left end. Letters stand for things, and ~ is
    // water.
    private static readonly string[] drawing =
    [
        "bb..~....",
        "..t.~...b",
        "....~..s.",
        "....=....",
        ".o..~~...",
        ".....~...",
        "..r..~~.b",
        "b.....~..",
    ];

    /// <summary>
    /// The marks that put something on a cell. Others, such as the dot and ~, find no entry and
    /// give a null thing.
    /// </summary>
    private static readonly Dictionary<char, string> things = new()
    {
        ['b'] = "round bush",
        ['t'] = "tall bush",
        ['s'] = "spring",
        ['o'] = "boulder",
        ['r'] = "standing stone",
        ['='] = "bridge x",
    };

    /// <summary>
    /// Kept after construction because Find takes sprites from it, such as the rings under the
    /// fighters.
    /// </summary>
    private readonly SpriteAtlas standing;

    public SampleField(Stage stage)
    {
        FieldMap map = new(Columns, Rows);
        for (int row = 0; row < Rows; row++)
        for (int column = 0; column < Columns; column++)
        {
            char mark = drawing[Rows - 1 - row][column];
            string? thing = things.GetValueOrDefault(mark);
            // A bridge is water and open at once, while ~ is water that isn't open.
            map[column, row] = new(IsLand: true, IsWater: mark is '~' or '=', IsOpen: mark is '.' or '=', thing);
        }
        Textures textures = stage.machine.batch.textures;
        standing = new(textures, () => Baker.Bake("field", FieldPictures.Standing(Land, things.Values), Pixels));
        SpriteAtlas distance = new(textures, static () => Baker.Bake("distance", FieldPictures.Distance(Land), 1)),
            floor = new(textures, () => FieldPictures.BakeGround(Land, map, Pixels));

        Camera camera = new SceneObject("camera").Add<Camera>();
        camera.orthographicSize = 680;
        camera.backgroundColor = new(.24f, .35f, .36f, 1);
        // The integer division gives cell (4, 4), whose middle is (1144, 0), so the camera stands
        // at (1404, 40). It must be set before ShowDistance, which reads what the camera sees.
        camera.transform.position = new(Middle(Columns / 2, Rows / 2) + new Vector2(260, 40), 0);
        ShowDistance(distance, camera);
        Put("ground", floor.Get("ground"), Vector2.Zero, 0).stands = true;

        for (int row = 0; row < Rows; row++)
        for (int column = 0; column < Columns; column++)
        {
            if (map[column, row].Thing is { } thing)
                Put(thing, standing.Get($"thing/{thing}"), Middle(column, row), OrderOf(column, row));
            else if (map[column, row].IsOpen && (column * 5 + row * 3) % 4 == 0)
            {
                // Column 3, row 3 gets a token because 15 + 9 = 24 divides by 4, and it is
                // Tokens[9 % 6], water. The sum only scatters tokens over open cells, and a bridge
                // gets none because its thing is taken first.
                string token = Tokens[(column * 2 + row) % Tokens.Length];
                // Order 1 lies over the ground's 0 and under all that stands, whose orders run
                // from 110 to 260.
                Put("shadow", standing.Get("token/shadow"), Middle(column, row) + new Vector2(5, -14), 1);
                Put(token, standing.Get($"token/{token}"), Middle(column, row) + new Vector2(0, 20), OrderOf(column, row));
            }
        }
    }

    /// <summary>
    /// A column leads right and down, a row right and up. Cell (2, 5) lies at (7 * 143, 3 * 93),
    /// which is (1001, 279).
    /// </summary>
    public static Vector2 Middle(float column, float row) => columnStep * column + rowStep * row;

    /// <summary>The order in which a cell's things are drawn: what stands nearer to the viewer is drawn later.</summary>
    public static int OrderOf(float column, float row) => 100 + (int)((column - row + Rows) * 10);

    public SpriteRenderer Put(string name, Sprite sprite, Vector2 at, int order)
    {
        SpriteRenderer renderer = new SceneObject(name).Add<SpriteRenderer>();
        (renderer.sprite, renderer.sortingOrder) = (sprite, order);
        renderer.transform.position = new(at, 0);
        return renderer;
    }

    public Sprite Find(string name) => standing.Get(name);

    private void ShowDistance(SpriteAtlas distance, Camera camera)
    {
        ReadOnlySpan<float> crests = [46, 134, 240, 376, 528];
        // The camera sees 1360 units of height, so a pixel of a picture 720 high is about 1.89
        // units.
        float unit = camera.orthographicSize * 2 / 720;
        for (int i = 0; i < crests.Length; i++)
        {
            Sprite ridge = distance.Get($"ridge/{i}");
            // Places the middle of the ridge. Its upper edge lies crests[i] - 96 pixels below the
            // top of the view: for the second ridge 38 pixels, about 72 units.
            float y = camera.seen.Top - (crests[i] - 96 + ridge.size.Y / 2) * unit;
            // Orders from -100 to -96 draw each ridge over the one before, and all of them under
            // the ground.
            SpriteRenderer renderer = Put(ridge.name, ridge, new(camera.transform.position.X, y), -100 + i);
            renderer.transform.localScale = new(unit, unit, 1);
            renderer.stands = true;
        }
    }
}
