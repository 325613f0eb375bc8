using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Texts;
using Viruzurive.BattleView.Units.Moves;
using Viruzurive.BattleView.Units.States;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Figures;

namespace Viruzurive.BattleView.Units;

/// <summary>
/// A fighter on the field. It shows what the rules have decided and decides nothing: where the unit stands and whether it lives is known
/// to them before it is seen here.
/// </summary>
public sealed partial class UnitView : ComponentUnderProfiler
{
    private const string Win = "win";
    private const int SortingAnimator = 2;
    internal const int SortingReveal = 10;

    /// <summary>How much larger a titan is seen than its figure is drawn.</summary>
    public const float TitanHeight = 1.6f;

    private UnitViewStateMachine? stateMachine;

    public required GroundView groundView { get; init; }
    public Unit unit { get; private set; } = null!;
    public UnitAnimator animator { get; private set; } = null!;
    public SceneObject visual { get; private set; } = null!;
    public bool deathIsShown { get; private set; }
    public int sortingOrder { get; private set; }

    /// <summary>Whether the fighter stands still and has nothing to do.</summary>
    public bool isIdle => stateMachine is { IsIdle: true };
    public bool isWalking => stateMachine is { Active: MoveState };

    public void InitView(Unit unit)
    {
        this.unit = unit;
        animator = UnitLook.Create(transform, unit.hero.figure, groundView.resources.pictures.figures);
        if (unit.hero.titan)
            animator.titanHeightMod = TitanHeight;
        visual = animator.sceneObject;
    }

    /// <summary>Prepares a new view, or one that is taken over by another unit.</summary>
    public void Init()
    {
        bool isNew = stateMachine is null;
        stateMachine = new(this);
        if (isNew)
        {
            animator.ModifyScale(unit.hero.scale);
            animator.Init(unit.hero.titan);
            animator.OnMark += ShowDust;
            dropText = sceneObject.Add<UIUnitDropText>();
        }
        if (unit.hero.titan && GetCellView() is { } cellView)
            ModifyCellViewPosition(cellView, unit);
        animator.SetDirection(unit.dir);
        dropText.Attach(this);
        groundView.scene.uiStats.Get(unit).stat[Stat.Hp].onValueChanged += OnHpChanged;
        groundView.scene.uiStats.Get(unit).stat[Stat.Hp].onValueSilentChanged += ShowSeal;
        ShowSeal(0);
        stateMachine.Push(new IdleState());
    }

    /// <summary>Shows another unit with this view from now on.</summary>
    public void SetUnit(Unit unit)
    {
        DeAttach();
        groundView.scene.uiStats.Forget(this.unit);
        this.unit = unit;
    }

    public void DeAttach()
    {
        dropText.DeAttach();
        groundView.scene.uiStats.Get(unit).stat[Stat.Hp].onValueChanged -= OnHpChanged;
        groundView.scene.uiStats.Get(unit).stat[Stat.Hp].onValueSilentChanged -= ShowSeal;
    }

    /// <summary>The point in the world at the top of the fighter's head.</summary>
    public Vector3 topPosition => transform.position + new Vector3(0, animator.physicalHeight * UnitAnimatorBase.HeightOfOne, 0);

    /// <summary>Whether the figure is seen at that point.</summary>
    public bool Covers(Vector2 point) => !deathIsShown && animator.shown.Covers(point);

    /// <summary>Whether the figure is drawn at that point. What it holds counts too, unless only the body is asked for.</summary>
    public bool IsDrawnAt(Vector2 point, bool bodyOnly) => !deathIsShown && animator.shown.IsDrawnAt(point, bodyOnly);

    public GroundCellView? GetCellView() => groundView.GetCellView(unit.pos);

    /// <summary>A titan, and its grave, stands in the middle of all cells that it covers.</summary>
    public static void ModifyCellViewPosition(GroundCellView cellView, Unit titan)
    {
        if (GameService.HeroManager.GetTitanData(titan.hero.titanPlacement)?.GetDirectionData(titan.dir) is not { } data)
            return;
        cellView.tokenRoot.transform.localPosition =
            GroundCellView.Middle + new Vector3(data.offsetMod.X * GroundView.CellWidth, data.offsetMod.Y * GroundView.CellHeight, 0);
        cellView.ApplyTitanPlacement(titan.hero.titanPlacement, titan.dir);
        cellView.groundView.DoSorting(lite: false);
    }

    public static Vector3 GetUnitPosition(GroundCellView cellView) => cellView.tokenRoot.transform.position;

    /// <summary>Puts the fighter on the cell and turns it to where the unit looks.</summary>
    public void SetPos(IntVector2 pos)
    {
        if (groundView.GetCellView(pos) is not { } cellView)
            return;
        animator.SetDirection(unit.dir);
        SetPosVisual(pos);
        cellView.ApplyStaticObjectSortingIndex();
    }

    /// <summary>Puts the fighter on the cell while the unit is still being moved.</summary>
    public void SetPosVisual(IntVector2 pos)
    {
        if (groundView.GetCellView(pos) is not { } cellView)
            return;
        transform.position = GetUnitPosition(cellView);
        ApplySortingIndex(cellView.staticSortingIndex);
        UpdateParticleSorting();
    }

    /// <summary>Gives the effects on the fighter its new place in the drawing order.</summary>
    public void UpdateParticleSorting()
    {
        foreach (ParticleDescription effect in sceneObject.FindAll<ParticleDescription>())
            effect.SetSortingOrder(sortingOrder);
    }

    public void SetDir(IntVector2 dir)
    {
        if (!unit.hero.titan)
            animator.SetDirection(dir.Truncated);
    }

    public void ApplySortingIndex(int index)
    {
        sortingOrder = index;
        animator.ApplySortingIndex(index + SortingAnimator);
        animator.ApplyShadowIndex(groundView.shadowSortingIndex);
        revealAnimation?.ApplySortingIndex(index + SortingReveal);
        if (seal is not null)
            seal.sortingOrder = index + SortingReveal;
    }

    public void Hide() => animator.Hide();

    /// <summary>Does nothing: marked units are shown by their marks and keep their size.</summary>
    public void SetScaleMode(float scale) { }

    /// <summary>Walks the way, as far as the rules let it.</summary>
    /// <param name="path">The path, beginning with the unit's own cell.</param>
    public IEnumerator ShowMove(List<IntVector2> path)
    {
        if (deathIsShown || stateMachine is null)
            yield break;
        groundView.scene.idleManager.DoTimeCalculation();
        bool done = false;
        stateMachine.Activate(ChooseMove(path, () => done = true));
        while (!done && this.Exists())
            yield return null;
    }

    /// <summary>Ends the walk on the next cell.</summary>
    public void RequestStop() => stateMachine?.Active?.RequestStop();

    /// <summary>Called when the walking view comes into a cell: the rules take the step now.</summary>
    /// <returns>Whether the unit may walk on.</returns>
    public bool OnCellEnter(IntVector2 pos)
    {
        if (groundView.GetCellView(pos) is not { } cellView)
            return false;
        bool mayGoOn = groundView.scene.EnterCell(unit, cellView.cell);
        cellView.ApplyStaticObjectSortingIndex();
        return mayGoOn;
    }

    /// <summary>Shows the fighter being struck.</summary>
    /// <returns>The movement; none when the fighter can't be seen, and then the callback isn't called either.</returns>
    public TrackEntry? ShowHit(Unit? attacker, Action? onDone)
    {
        if (deathIsShown)
            return null;
        groundView.scene.idleManager.DoTimeCalculation();
        groundView.scene.OnHeroHit(unit, attacker);
        return animator.ShowHit(onDone);
    }

    public void ShowIdle() => stateMachine?.Activate(new IdleState());

    public void PlayIdleAnimation() => animator.PlayLooped(animator.GetIdleAnimationName());

    public void ShowFun()
    {
        if (!deathIsShown && isIdle)
            animator.ShowFun();
    }

    /// <summary>Turns to whoever watches, and cheers until it has something else to do.</summary>
    public void Cheer()
    {
        if (deathIsShown)
            return;
        if (!animator.isFront)
            SetDir(animator.flipX ? new(1, 0) : new(0, -1));
        animator.PlayLooped(Win);
    }

    protected override void Frame()
    {
        if (stateMachine is null)
            return;
        stateMachine.Update();
        dropText.ExternalUpdate();
        // A fighter whose movement has ended goes back to breathing, even while the bullets of its cast still fly.
        if (animator.isStill && !deathIsShown && !isWalking)
            PlayIdleAnimation();
    }

    private MoveState ChooseMove(List<IntVector2> path, Action onDone) =>
        GameService.FastMove
            ? new MoveNoAnimations(path, onDone)
            : animator.moveType switch
            {
                MoveTypeEnum.MONK_STYLE => new MoveMonk(path, onDone),
                MoveTypeEnum.ROGUE_STYLE => new MoveRogue(path, onDone),
                MoveTypeEnum.DEFAULT_PLUS_STYLE => new MoveDefaultPlus(path, onDone),
                _ => new MoveDefault(path, onDone),
            };
}
