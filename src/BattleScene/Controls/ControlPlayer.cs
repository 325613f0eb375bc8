using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Controls.Player;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Sounds.Voices;
using Viruzurive.Common.Texts;

namespace Viruzurive.BattleScene.Controls;

/// <summary>
/// The turn of a unit that a player leads. What an input means depends on the state; each state puts away what it has put on the screen
/// when it ends, however it ends.
/// </summary>
public partial class ControlPlayer(SceneManager scene) : Control
{
    private const float SecondsBetweenSaves = 10;
    private const double DoubleClickSeconds = .35;

    public enum State
    {
        NOTHING = 0,
        WAIT = 1,
        MOVE = 2,
        SPELL = 3,
        SPELL_TARGET = 4,
        SPELL_ZONE = 5,
        DEATH_SEQUENCE = 6,
        ON_HOLD = 7,
        ACTION_COROUTINE_INPUT_CELL = 8,
        ACTION_COROUTINE = 9,
    }

    private PlayerState current = null!;
    private bool isReleased;

    /// <summary>Raised after a walk, with the unit's name and the cells that it has walked over, its first one included.</summary>
    public event Action<string, IReadOnlyList<IntVector2>>? OnUnitMoved;

    /// <summary>When set, the only spell that may be used.</summary>
    public string? allowedSpellId { get; set; }

    /// <summary>When set, the only way that may be walked.</summary>
    public IReadOnlyList<IntVector2>? allowedMovePath { get; set; }

    public State state => current.kind;
    public override IReadOnlyList<GroundCell> targets => current.targets;

    /// <summary>The unit's spell that waits for its target.</summary>
    public Spell? aimed => current.aimed;

    /// <summary>The spell that waits for its target, also one of the book.</summary>
    public Spell? waiting => current.waiting;

    /// <summary>Whether the unit walks or casts.</summary>
    public bool isActing => current.isActing;

    /// <summary>Whether a spell's button can be pressed now. While the unit acts the press is remembered; at any other time it is lost.</summary>
    public bool takesSpells => current.takesSpells;

    internal SceneManager scene { get; } = scene;
    internal SceneContext context => scene.context;
    internal Unit unit => context.activeUnit ?? throw new InvalidOperationException("Nobody is at turn.");

    public override void Init()
    {
        current = new Beginning(this);
        IgnoreLatePresses();
        ShowState();
        scene.idleManager.SetEnabled(true);
        scene.status.TokensGenerated();
        TurnTimeOutAction timer = scene.uiManager.TurnTimeOutAction;
        timer.StartTimer();
        timer.OnSaveRequest += OnSaveRequest;
        scene.uiStats.SynchAll();
    }

    public override void Release()
    {
        TurnTimeOutAction timer = scene.uiManager.TurnTimeOutAction;
        timer.OnSaveRequest -= OnSaveRequest;
        isReleased = true;
        current.Leave();
        SelectionManager.Empty();
        scene.idleManager.SetEnabled(false);
        scene.uiGameHud.SetSpellBookInteractable(false);
        timer.Hide();
    }

    public override void Update()
    {
        current.Update();
        if (!isReleased && scene.uiManager.TurnTimeOutAction.IsTimeOut())
            current.OnTimeOut();
    }

    /// <summary>Marks again whom the player can choose, after something else has been marked.</summary>
    public void ShowMarks() => current.ShowMarks();

    /// <summary>Whether a tap on the cell walks there.</summary>
    public bool MayStepTo(GroundCell cell) => current.MayStepTo(cell);

    public override void Reset() => current.Reset();

    public override void OnCellEnter(GroundCellView cellView) => cellView.ShowMouseOver(true);

    public override void OnCellExit(GroundCellView cellView) => cellView.ShowMouseOver(false);

    public override void OnCellHold(GroundCellView cellView) => cellView.TryCellTooltip();

    public override void OnCellSwipe(GroundCellView from, GroundCellView to) => current.OnCellSwipe(from, to);

    public override void OnDragEnd() => current.OnDragEnd();

    public override void OnCellClick(GroundCellView cellView)
    {
        current.OnCellClick(cellView);
        if (cellView.cell.unit is { } tapped && state == State.WAIT)
        {
            context.OnUnitPreviewClick(tapped);
            GameService.VoiceoverManager.RaiseTrigger(VoiceoverTriggerType.TapHero, tapped.name);
        }
        else
            context.ReleasePreview();
    }

    public override void OnUnitPreviewClick(Unit? unit)
    {
        Unit? preview = unit == context.activeUnit ? null : unit;
        context.SetPreviewUnit(preview);
        if (preview is not null)
            SelectionManager.LookAtUnit(preview);
        SelectionManager.UnitSelected();
        current.ShowMarks();
        scene.uiGameHud.ShowPreviewUnit();
    }

    public override bool OnBackKey()
    {
        if (!current.isAiming)
            return false;
        OnStartWait();
        return true;
    }

    /// <summary>Returns to the player's choice, unless a death has to be shown first.</summary>
    public void OnStartWait()
    {
        if (isReleased)
            return;
        if (unit.dead && scene.groundView.GetUnitById(unit) is { deathIsShown: false } fallen)
            Enter(new Burying(this, done => fallen.ShowDeath(done)));
        else if (context.deadUnits.Count > 0)
            OnStartDeathSequence();
        else
        {
            SelectionManager.UnitSelected();
            scene.idleManager.SetEnabled(true);
            Enter(new Waiting(this));
        }
    }

    /// <summary>Continues the turn after something that may have moved the camera away from the active unit.</summary>
    internal void GoOn()
    {
        OnStartWait();
        if (!isReleased && state == State.WAIT)
            SelectionManager.LookAtUnit(unit);
        TakeUpEager();
    }

    public void ShowNoTargetPopup() => new InfoPopupSequence(Localization.Loc("notify_not_target", Localization.Dir.ui)).Start();

    internal void Enter(PlayerState next)
    {
        if (isReleased)
            return;
        current.Leave();
        current = next;
        changes++;
        ShowState();
        next.Begin();
    }

    /// <summary>Whether a click comes so soon after the last one that it belongs to it.</summary>
    internal bool IsDoubleClick(double since) => scene.world.time.realNow - since < DoubleClickSeconds;

    /// <summary>Whether the state that asked for a callback is still the current one.</summary>
    internal bool IsIn(PlayerState asker) => !isReleased && current == asker;

    internal void TellMoved(Unit walker, IReadOnlyList<IntVector2> walked)
    {
        if (walked.Count > 0)
            OnUnitMoved?.Invoke(walker.name, walked);
    }

    private void ShowState()
    {
        scene.uiGameHud.SetSpellBookInteractable(true);
        bool mayRevive = state is State.NOTHING or State.WAIT;
        if (!mayRevive)
            scene.uiGameHud.SetReviveActionEnabled(false);
        else if (context.winner is null && !TestAutoTurnEnd())
            scene.uiGameHud.SetReviveActionEnabled(true);
    }

    /// <summary>The player goes on while the names of the dead are read out, unless the turn or the battle ends with them.</summary>
    private void OnStartDeathSequence()
    {
        Unit[] dead = [.. context.deadUnits];
        context.deadUnits.Clear();
        if (context.winner is not null || TestAutoTurnEnd())
        {
            Enter(new Burying(this, done => new UnitDeathSequence(dead, done + GameService.DoSave).Start()));
            return;
        }
        new UnitDeathSequence(dead, onDone: null).Start();
        OnStartWait();
        GameService.DoSave();
    }

    private void OnSaveRequest()
    {
        if (state == State.WAIT && GameService.IngameSaveManager.GetTimeFromLastSave() > SecondsBetweenSaves)
            GameService.DoSave();
    }
}
