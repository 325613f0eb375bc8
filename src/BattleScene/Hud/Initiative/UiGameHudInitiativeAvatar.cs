/*
 * Shows one unit's state in the initiative bar and answers touches on it. Init binds the avatar to
 * a unit: it subscribes UpdateView to the unit's health stats, so that a change redraws
 * everything, and connects the input events. A hold marks the unit's cell and shows its attack
 * area and short tooltip until the hold ends or the pointer leaves; a double tap opens the hero's
 * information. Release ends a running hold and drops the stat subscriptions before it lets go of
 * the unit.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleView.Stats;
using Viruzurive.BattleView.Touch;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Hud.Initiative;

/// <summary>A unit in the order of turns: its head in the frame of its side, and its health.</summary>
public sealed class UiGameHudInitiativeAvatar : TouchableView
{
    /// <summary>The slot number of an avatar that is leaving the bar.</summary>
    public const int NoSlot = -10;

    private const int TooltipDistance = 30;

    private static readonly Vector4 empty = new(.29f, .2f, .3f, 1);

    /// <summary>
    /// Set only by a hold that was accepted, so that OnPointerExit takes back only what OnEventHold
    /// has shown.
    /// </summary>
    private bool isHeld;

    public required Image icon { get; init; }
    public required Image full { get; init; }
    public required Image empties { get; init; }

    /// <summary>The percentages of health above which each of the colours begins.</summary>
    public required int[] values { get; init; }
    public required Vector4[] colors { get; init; }

    /// <summary>The highest maximum health for which each of the bars is used.</summary>
    public required int[] barValues { get; init; }
    public required Sprite?[] bars { get; init; }
    public required SceneObject bgAlly { get; init; }
    public required SceneObject bgEnemy { get; init; }
    public required SceneObject skull { get; init; }

    /// <summary>The sign that is shown while a spell is on its way to the unit.</summary>
    public required SceneObject awaited { get; init; }
    public required InputTrigger input { get; init; }
    public required Vector4 freezeHpColor { get; init; }
    public required Sprite? freezeHp { get; init; }

    public int slotIndex { get; set; } = NoSlot;
    public Unit? unit { get; private set; }
    /// <summary>
    /// Read from the skull, so it tells what UpdateView last drew, not what the stats say at this
    /// moment.
    /// </summary>
    public bool isDead => skull.active;

    private static SceneManager Scene => SceneManager.Running;

    public void Init(Unit unit)
    {
        // Comes first, since UpdateView does nothing without a unit.
        this.unit = unit;
        UnitUiStats stats = Scene.uiStats.Get(unit);
        stats.stat[Stat.Hp].onValueChanged += UpdateView;
        stats.stat[Stat.Hp].onValueSilentChanged += UpdateView;
        stats.stat[Stat.MaxHp].onValueChanged += UpdateView;
        icon.sprite = Scene.uiManager.pictures.Find(unit.hero.avatarMiniIcon);
        // The events report only later changes, so the first view has to be drawn here.
        UpdateView(0);
        input.EventHold += OnEventHold;
        input.EventHoldEnd += OnPointerExit;
        input.EventPointerExit += OnPointerExit;
        input.EventDoubleTap += OnPointerDoubleTap;
    }

    /// <summary>
    /// The input handlers stay connected, but do nothing without a unit: TakesInput refuses, and
    /// isHeld is off.
    /// </summary>
    public void Release()
    {
        // Must run before the unit is cleared, because UpdateCellView needs the unit to find the
        // cell that it unmarks.
        if (isHeld)
            OnPointerExit(input);
        if (unit is not null && SceneManager.UiStats?.Get(unit) is { } stats)
        {
            stats.stat[Stat.Hp].onValueChanged -= UpdateView;
            stats.stat[Stat.Hp].onValueSilentChanged -= UpdateView;
            stats.stat[Stat.MaxHp].onValueChanged -= UpdateView;
        }
        unit = null;
    }

    /// <param name="diff">Not used: everything is updated, whatever has changed.</param>
    public void UpdateView(int diff)
    {
        if (unit is null)
            return;
        UnitUiStats stats = Scene.uiStats.Get(unit);
        bool isOurs = unit.team.isPlayers;
        (bgAlly.active, bgEnemy.active) = (isOurs, !isOurs);
        // With 45 of 120 health the share is .375. The width of the bar follows the adjusted value
        // from HealthShare, while the colour below goes by the true share. A maximum of 0 counts
        // as an empty bar and avoids a division by zero.
        float share = stats.maxhp > 0 ? Math.Clamp(stats.hpAbs / (float)stats.maxhp, 0, 1) : 0,
            shown = HealthShare.Shown(share);
        (full.fillAmount, empties.fillAmount) = (shown, 1 - shown);
        if (stats.stat[Stat.Hp].freeze)
        {
            full.color = freezeHpColor;
            full.sprite = empties.sprite = freezeHp;
        }
        else
        {
            // The first threshold that is exceeded wins, so the values must descend. With 60, 30
            // and 0, a share of .375 takes the second colour, and so does exactly .6. A share of 0
            // exceeds none of them and leaves the colour as it was.
            for (int i = 0; i < colors.Length; i++)
                if (share > values[i] / 100f)
                {
                    full.color = colors[i];
                    break;
                }
            // A maximum of 120 finds the bound 130 and so the second bar. If no bound is high
            // enough, FindIndex gives -1, and the first bar is used.
            full.sprite = empties.sprite = bars[Math.Max(0, Array.FindIndex(barValues, bound => bound >= stats.maxhp))];
        }
        empties.color = empty;
        skull.active = stats.dead;
        awaited.active = stats is { awaitsSpell: true, dead: false };
        icon.sceneObject.active = !stats.dead;
    }

    /// <summary>Marks the unit's cell as if the mouse lay on it.</summary>
    public void UpdateCellView(bool show)
    {
        // Passing null as the unit takes the mark off the cell again.
        if (unit is not null && Scene.groundView.GetCellView(unit.pos) is { } cell)
            SelectionManager.UnitSelectedCell(cell, show ? unit : null);
    }

    protected override void Created()
    {
        base.Created();
        skull.active = awaited.active = false;
    }

    private void OnPointerDoubleTap(InputTrigger trigger)
    {
        // Also guarantees a living unit, which the unit! below relies on.
        if (!TakesInput())
            return;
        Scene.context.OnUnitPreviewClick(unit);
        BattleInjection.current?.ShowHeroInfo(unit!, Alignment.Center);
    }

    private void OnEventHold(InputTrigger trigger)
    {
        if (!TakesInput())
            return;
        isHeld = true;
        UpdateCellView(true);
        SelectionManager.ShowAttackArea(unit);
        Scene.uiGameHud.shortTooltip.ShowUi(unit!, transform, TooltipDistance);
    }

    private void OnPointerExit(InputTrigger trigger)
    {
        // Serves both the end of a hold and the pointer's leaving; whichever comes second finds
        // isHeld off. TakesInput is not asked here, so the marks go away even if input was
        // disabled or the unit died during the hold.
        if (!isHeld)
            return;
        isHeld = false;
        Scene.uiGameHud.shortTooltip.Hide();
        UpdateCellView(false);
        SelectionManager.HideAttackArea();
    }

    // In a battle that the player only watches, units can be inspected at any time.
    private bool TakesInput() =>
        unit is { alive: true }
        && (Scene.uiGameHud.InputEnabled || BattleInjection.current?.GetBattleType() == BattleType.Gladiator)
        && !GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.INITIATIVE_TAP);
}
