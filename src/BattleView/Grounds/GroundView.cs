using Viruzurive.Art.Fields;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Tokens;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Backgrounds;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Life;
using Viruzurive.BattleView.Pictures;
using Viruzurive.BattleView.Tokens;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Routines;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Grounds;

/// <summary>
/// The root of the battlefield. Whoever shows something on the grid finds cells, fighters and tokens here, and where they are in the world.
/// </summary>
public sealed partial class GroundView : ComponentUnderProfiler
{
    private const double LongestBuildMilliseconds = 300;

    private readonly Dictionary<IntVector2, GroundCellView> _posToCells = [];
    private readonly List<GroundCellView> views = [];
    private List<GroundCellView>? _passableCells;

    [ThreadStatic]
    private static GroundView? shown;

    /// <summary>The view of the battle on the screen, for effects that know nothing but a unit.</summary>
    public static GroundView? Shown => shown.Exists() ? shown : null;

    public required IFieldScene scene { get; init; }
    public required ResourceManager resources { get; init; }

    public Match match { get; private set; } = null!;
    public Dictionary<int, UnitView> units { get; } = [];
    public Dictionary<int, TokenView> tokens { get; } = [];

    public WayView way { get; private set; } = null!;
    public SceneObject CellsRoot { get; private set; } = null!;
    public SceneObject UnitsRoot { get; private set; } = null!;
    public SceneObject TokensRoot { get; private set; } = null!;

    /// <summary>The views of all cells, in the order in which they were made.</summary>
    public IReadOnlyList<GroundCellView> cellViews => views;
    public IReadOnlyList<GroundCellView> passableCellViews => _passableCells ??= views.FindAll(view => view.cell.IsPassable(true));

    /// <summary>Builds the cells, and gives frames back while a large map takes its time.</summary>
    public IEnumerator CreateContent(Match match, GameFlowBattleLoaderHelper loader)
    {
        this.match = match;
        FieldMap map = Floor.MapOf(match.ground, resources);
        string land = match.ground.parallaxGroup ?? "";
        resources.pictures.Open(land, map, scene.landmark);
        Floor.Show(transform, resources.pictures);
        FieldLife.Add(this, land, map);
        loader.SetSteps(match.ground.size.x);
        long lastYield = WorkTime.clock.GetTimestamp();
        for (int x = 0; x < match.ground.size.x; x++)
        {
            for (int y = 0; y < match.ground.size.y; y++)
                CreateCell(match.ground.GetCell(x, y)!);
            if (WorkTime.clock.GetElapsedTime(lastYield).TotalMilliseconds > LongestBuildMilliseconds)
            {
                yield return null;
                lastYield = WorkTime.clock.GetTimestamp();
            }
            loader.DoStep();
        }
        loader.DoStep();
        way = new(this);
        sceneObject.Add(
            new SeenThrough { ground = this, things = [.. views.Select(static view => view.standing).OfType<SpriteRenderer>()] }
        );
        DoSorting(lite: false);
    }

    /// <summary>The layers behind and before the field, in the order in which the map names them.</summary>
    public void CreateParallaxPlayers(Transform root, GameFlowBattleLoaderHelper loader)
    {
        loader.SetSteps(match.ground.parallaxLayers.Count);
        int order = 0;
        foreach (string layer in match.ground.parallaxLayers)
        {
            loader.DoStep();
            if (layer.Length == 0)
                continue;
            if (Backdrop.Create(layer, order++, root, resources.pictures) is null)
                Log.Error($"GroundView.CreateParallaxPlayers ~ there is no such layer [{layer}]");
        }
        loader.DoStep();
    }

    /// <summary>Adds a view for the unit. The caller still has to load its look and place it.</summary>
    public UnitView CreateUnit(Unit unit)
    {
        UnitView view = new SceneObject(unit.name, UnitsRoot.transform).Add(new UnitView { groundView = this });
        units.Add(unit.id, view);
        return view;
    }

    public TokenView CreateToken(Token token)
    {
        TokenView view = FromTemplate(token) ?? new SceneObject(token.tokenId, TokensRoot.transform).Add<TokenView>();
        tokens.Add(token.id, view);
        view.Init(token, this);
        return view;
    }

    /// <summary>Keeps the view, but files it under the id of another unit that it will show.</summary>
    public void ChangeUnitId(int oldId, int newId)
    {
        UnitView view = units[oldId];
        units.Remove(oldId);
        units.Add(newId, view);
    }

    /// <summary>Removes the view of a unit that has left for good.</summary>
    public void RemoveUnitById(int id)
    {
        if (!units.Remove(id, out UnitView? view))
            return;
        view.DeAttach();
        scene.uiStats.Forget(view.unit);
        view.sceneObject.Destroy();
    }

    public UnitView? GetUnitById(int id) => units.GetValueOrDefault(id);

    public UnitView? GetUnitById(Unit? unit) => unit is null ? null : GetUnitById(unit.id);

    public TokenView? GetTokenById(int id) => tokens.GetValueOrDefault(id);

    public TokenView? GetTokenByPos(IntVector2 pos)
    {
        foreach (TokenView token in tokens.Values)
            if (token.pos == pos)
                return token;
        return null;
    }

    public void RemoveTokenById(int id)
    {
        if (tokens.Remove(id, out TokenView? view))
            view.sceneObject.Destroy();
    }

    /// <summary>Removes the views of tokens that no longer lie on any cell, because they were taken or replaced unseen.</summary>
    public void RemoveLostTokens()
    {
        HashSet<int> lying = [.. match.ground.cells.Select(static cell => cell.token?.id).OfType<int>()];
        foreach (int lost in tokens.Keys.Where(id => !lying.Contains(id)).ToArray())
            RemoveTokenById(lost);
    }

    public GroundCellView? GetCellView(IntVector2 pos) => _posToCells.GetValueOrDefault(pos);

    public GroundCellView? GetCellView(GroundCell? cell) => cell is null ? null : GetCellView(cell.pos);

    public UnitViewHelperData GetUnitViewHelperData() =>
        sceneObject.Find<UnitViewHelperData>()
        ?? sceneObject.Add(
            new UnitViewHelperData
            {
                damage = new(1, .93f, .88f, 1),
                heal = new(.74f, 1, .62f, 1),
                poison = new(.6f, .95f, .3f, 1),
                freeze = new(.74f, .92f, 1, 1),
                duration = .25f,
                maxW = .56f,
            }
        );

    /// <summary>Shows or hides all fighters.</summary>
    public void UntisEnable(bool e) => UnitsRoot.active = e;

    /// <summary>Hides this view from <see cref="Shown"/>, so that effects no longer find it while it is being taken down.</summary>
    public void Release()
    {
        if (shown == this)
            shown = null;
    }

    protected override void Created()
    {
        shown = this;
        BattleLayers.AddTo(world);
        CellsRoot = new("cells", transform);
        TokensRoot = new("tokens", transform);
        UnitsRoot = new("units", transform);
    }

    protected override void Frame()
    {
        if (_needSorting)
            DoSorting(lite: true);
    }

    private TokenView? FromTemplate(Token token)
    {
        if (
            token.tokenProperties.prefab is not { Length: > 0 } prefab
            || world.resources.Load<ITemplate>(TokenView.Templates + prefab) is not { } template
        )
            return null;
        if (template is IViewTemplate<TokenView> tokens)
            return tokens.Instantiate(TokensRoot.transform);
        Log.Error($"CreateToken ~ invalid token [{token.id}]");
        return null;
    }

    private void CreateCell(GroundCell cell)
    {
        SceneObject made = new($"{cell.pos.x} : {cell.pos.y}", CellsRoot.transform);
        made.transform.localPosition = CellToWorld(cell.pos, cell.heightModifier);
        GroundCellView view = made.Add<GroundCellView>();
        view.Init(cell, this);
        _posToCells.Add(cell.pos, view);
        views.Add(view);
    }
}
