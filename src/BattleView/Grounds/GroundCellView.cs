using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleView.Decals;
using Viruzurive.BattleView.Life;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Grounds;

/// <summary>One cell of the battlefield: its pictures, its marks, and the place where whoever comes there stands.</summary>
public sealed partial class GroundCellView : ComponentUnderProfiler
{
    /// <summary>The number of the world's units in one unit of a picture.</summary>
    public const float PictureScale = 100;

    public const string TokenRootName = "token";

    private const float DownCorner = 78;
    private const int LevelHeight = 50;
    private static readonly IntVector2[] closing = [new(0, -1), new(1, -1), new(1, 0)];

    /// <summary>The way from the cell's left corner, where its view stands, to its middle.</summary>
    public static readonly Vector3 Middle = GroundView.CellToWorldCenter(default, 0) - GroundView.CellToWorld(default, 0);

    private SpriteRenderer? _image;
    private SpriteRenderer? _objectImage;

    /// <summary>The moving parts of the landscape object, such as flames.</summary>
    private readonly List<Renderer> _objectLife = [];
    private SpriteRenderer? _waterImage;
    private SceneObject _token = null!;

    public GroundView groundView { get; private set; } = null!;
    public GroundCell cell { get; private set; } = null!;
    public List<GroundDecalView> decalViews { get; } = [];

    /// <summary>Whether nobody can step here: the cell then has no marks but those of zones.</summary>
    public bool inputDisabled { get; private set; }

    /// <summary>The picture of the landscape object that stands upright here, if any.</summary>
    public SpriteRenderer? standing => cell.landscapeObject is { isGroundObject: false, isGroundTopObject: false } ? _objectImage : null;

    /// <summary>The parent object of the cell's fighters and tokens.</summary>
    public SceneObject tokenRoot => _token;
    public SceneObject unitRoot => _token;

    /// <summary>Where effects on the cell have their middle.</summary>
    public Transform particleCenter => _token.transform;
    public Vector3 downCornerPosition => particleCenter.position - new Vector3(0, DownCorner, 0);

    public void Init(GroundCell cell, GroundView groundView)
    {
        (this.cell, this.groundView) = (cell, groundView);
        _token = new(TokenRootName, transform);
        _token.transform.localPosition = Middle;
        _image = Show("image", FindGroundPicture());
        _waterImage = Show("water", groundView.resources.GetSpriteByName(cell.waterId));
        ShowObject(GetPictureId(cell.landscapeObject));
        foreach (GroundDecal decal in cell.decals)
            decalViews.Add(GroundDecalView.Create(this, decal, groundView.resources));
        art = CreateArt("cell");
        inputDisabled = !cell.IsPassable(true);
    }

    /// <summary>Pictures of landscape objects are named after their files.</summary>
    public static string? GetPictureId(LandscapeObject? thing) =>
        thing?.image is { Length: > 0 } path ? path[(path.LastIndexOf('/') + 1)..].ToUpperInvariant().Replace(' ', '_') : null;

    private void ShowObject(string? name)
    {
        if (groundView.resources.GetPictureName(name) is not { } picture)
            return;
        FieldLife.AddTo(this, picture, groundView.resources.pictures, _objectLife);
        if (FieldLife.IsAlive(picture))
            return;
        _objectImage = Show("object", groundView.resources.GetSpriteByName(name));
        // What lies on the floor never moves.
        if (_objectImage is not null)
            _objectImage.stands = cell.landscapeObject is { isGroundObject: true } or { isGroundTopObject: true };
    }

    private Sprite? FindGroundPicture()
    {
        Sprite? closed = Array.TrueForAll(closing, IsLevel) ? groundView.resources.GetSpriteByName(cell.id + "_C") : null;
        return closed ?? groundView.resources.GetSpriteByName(cell.id);
    }

    private bool IsLevel(IntVector2 aside) =>
        cell.ground.GetCell(cell.pos + aside) is { id.Length: > 0 } neighbour
        && Math.Abs(neighbour.heightModifier - cell.heightModifier) < LevelHeight;

    private SpriteRenderer? Show(string name, Sprite? sprite)
    {
        if (sprite is null)
            return null;
        SpriteRenderer renderer = new SceneObject(name, transform).Add<SpriteRenderer>();
        (renderer.transform.localPosition, renderer.transform.localScale) = (Middle, new(PictureScale, PictureScale, 1));
        (renderer.sprite, renderer.sortingLayer) = (sprite, BattleLayers.Ground);
        return renderer;
    }
}
