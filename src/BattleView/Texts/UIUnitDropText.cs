using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Stats;
using Viruzurive.BattleView.Units;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleView.Texts;

/// <summary>Lets numbers and words rise over one fighter, one after the other.</summary>
public sealed class UIUnitDropText : ComponentUnderProfiler
{
    private const float _dropCooldown = .25f;
    private const float LinesPerSign = 2.2f;

    private static readonly Dictionary<string, string> colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["damage"] = "#ff0000",
        ["heal"] = "#66cc33",
        ["freeze"] = "#ffffff",
        ["poison"] = "#10ff10",
        ["air"] = "#ded0d7",
        ["earth"] = "#0cd348",
        ["water"] = "#44dcf1",
        ["fire"] = "#ff6500",
    };

    private readonly Queue<DropRequest> _dropQueue = [];
    private readonly List<DropTextView> shown = [];
    private double _newDropTs;
    private AnimatedEffectDesc? sign;

    public UnitView unitView { get; private set; } = null!;

    private UnitUiStats stats => unitView.groundView.scene.uiStats.Get(unitView.unit);

    public static string Colorize(string text, string color) => GetColor(color, null) is { } code ? $"<color={code}>{text}</color>" : text;

    public static string? GetColor(string tag, string? @default) => colors.GetValueOrDefault(tag) ?? @default;

    public void Attach(UnitView view)
    {
        unitView = view;
        stats.Get(Stat.Move)!.onValueChanged += onMovepointsChanged;
        stats.Get(Stat.Hp)!.onValueChanged += onHitpointsChanged;
    }

    public void DeAttach()
    {
        stats.Get(Stat.Move)!.onValueChanged -= onMovepointsChanged;
        stats.Get(Stat.Hp)!.onValueChanged -= onHitpointsChanged;
    }

#pragma warning disable IDE1006 // Called so by everybody who has a number to show.
    public void onHitpointsChanged(int value) => onHitpointsChanged(value, null);

    public void onHitpointsChanged(int value, GroundCell? cell) => DropNumber(value, Stat.None, cell);

    public void onMovepointsChanged(int value) => DropNumber(value, Stat.Move, null);

    public void onResourceChanged(int value, int stat, GroundCell? cell) => DropNumber(value, stat, cell);
#pragma warning restore IDE1006

    /// <param name="color">The name of a colour, such as "heal"; an unknown name leaves the text as it is.</param>
    /// <param name="stat">The number of the stat whose icon the text gets.</param>
    /// <param name="cell">The cell over which the text rises; none for the cell under the fighter.</param>
    public void DropText(string text, string color, int stat, float delay, GroundCell? cell)
    {
        DropRequest request = new(text, color, stat, cell);
        if (world.time.now < _newDropTs)
            _dropQueue.Enqueue(request);
        else if (delay > 0)
            StartRoutine(StartLater(request, delay));
        else
            Start(request);
    }

    /// <summary>Shows the next waiting text as soon as the last one is out of its way.</summary>
    public void ExternalUpdate()
    {
        if (_dropQueue.Count > 0 && world.time.now >= _newDropTs)
            Start(_dropQueue.Dequeue());
    }

    /// <summary>Keeps the texts over the fighter above a sign with a word, for as long as it is shown.</summary>
    public void MakeRoomFor(AnimatedEffectDesc appearing)
    {
        sign = appearing;
        foreach (DropTextView view in shown)
            if (view.Exists())
                view.Lift(LinesPerSign);
    }

    /// <summary>Adds a text that has been started elsewhere and rises over this fighter, too, such as what a token gives.</summary>
    public void Add(DropTextView view)
    {
        shown.Add(view);
        if (sign.Exists())
            view.Lift(LinesPerSign);
    }

    private void DropNumber(int value, int stat, GroundCell? cell)
    {
        if (value != 0)
            DropText(
                value > 0 ? $"+{value}" : value.ToString(System.Globalization.CultureInfo.InvariantCulture),
                value > 0 ? "heal" : "damage",
                stat,
                0,
                cell
            );
    }

    private IEnumerator StartLater(DropRequest request, float delay)
    {
        yield return Wait.Seconds(delay);
        Start(request);
    }

    private void Start(DropRequest request)
    {
        shown.RemoveAll(view => !view.Exists());
        _newDropTs = world.time.now + _dropCooldown;
        GroundView ground = unitView.groundView;
        GroundCellView? anchor = ground.GetCellView(request.cell?.pos ?? GroundView.WorldToCell(unitView.transform.position, 0))
            ?? unitView.GetCellView();
        if (anchor is null)
            return;
        foreach (DropTextView older in shown)
            older.Lift();
        DropTextView view = DropTextTemplates.CreateView(ground.scene);
        Add(view);
        if (TypeOf(request.stat) is { } type)
            view.StartAtimation(unitView.unit, type, request.text, request.color, anchor.tokenRoot.transform);
        else
            view.StartTextAtimation(unitView.unit, request.text, request.color, anchor.tokenRoot.transform);
    }

    private static TokenTypeEnum? TypeOf(int stat) =>
        stat switch
        {
            Stat.Fire => TokenTypeEnum.firePoints,
            Stat.Air => TokenTypeEnum.airPoints,
            Stat.Earth => TokenTypeEnum.earthPoints,
            Stat.Water => TokenTypeEnum.waterPoints,
            Stat.Move => TokenTypeEnum.movePoints,
            _ => null,
        };

    private sealed record DropRequest(string text, string color, int stat, GroundCell? cell);
}
