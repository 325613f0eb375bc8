/*
 * Keeps the corner panel in step with the player's team during a battle. Init binds a unit, its
 * team, the spell views and the camera's zoom event, and Release lets go of them. In between,
 * Frame rereads the numbers and health of a previewed teammate, or else of the active unit, while
 * stat events of the linked unit only trigger effects. The health bar stays locked from Created
 * until PlayTeamHealthBarAnimation has filled it. Spell buttons are simple ones as long as the
 * full template isn't loaded, and LoadFullSpellButtonsYield then swaps them in place.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud.Spells;
using Viruzurive.BattleView.Cameras;
using Viruzurive.BattleView.Stats;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Core.Windows.Texts;
using Viruzurive.Engine.Resources;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Hud.Panel;

/// <summary>The player's unit at the screen's corner: portrait, numbers, health, spells.</summary>
public sealed class UiGameHudTeam : HudPart
{
    public const float WideScale = 1.33f;

    private const float BarSeconds = .3f;
    private const float EaseShare = .97f,
        EaseSpeed = 8;

    /// <summary>
    /// The view at index i sits in spellRoots[i] and shows the unit's spell i. The swap to full
    /// buttons relies on that order.
    /// </summary>
    private readonly List<IUiGameHudSpell> createdSpellViews = [];
    /// <summary>
    /// Null until the template has loaded; InstantiateObjects makes simple buttons as long as it
    /// is.
    /// </summary>
    private IViewTemplate<UiGameHudSpell>? spellTemplate;
    private IntCachedText wind = null!,
        earth = null!,
        fire = null!,
        water = null!,
        health = null!,
        moves = null!;
    /// <summary>
    /// While true, UpdateHpBar leaves the bar alone, so that the filling tween and the easing of
    /// each frame don't pull at the same fillAmount.
    /// </summary>
    private bool lockUpdates;

    public required Label nameObj { get; init; }
    public required Label windObj { get; init; }
    public required Label earthObj { get; init; }
    public required Label fireObj { get; init; }
    public required Label waterObj { get; init; }
    public required Label healthObj { get; init; }
    public required Label moveObj { get; init; }
    public required Image bar_hp_empty { get; init; }
    public required Image bar_hp { get; init; }
    public required UiGameHudBigAvatar avatar { get; init; }
    public required RectTransform spellAreaRoot { get; init; }
    public required RectTransform[] spellRoots { get; init; }

    /// <summary>The places to which elements fly when the unit gains them.</summary>
    public required RectTransform windObjTarget { get; init; }
    public required RectTransform earthObjTarget { get; init; }
    public required RectTransform fireObjTarget { get; init; }
    public required RectTransform waterObjTarget { get; init; }

    public Team? team { get; private set; }
    public Unit? activeUnit { get; private set; }

    public void Init(Unit unit)
    {
        InstantiateObjects();
        // Needs the former activeUnit, so it runs before the next line overwrites it; otherwise
        // the old unit would keep its handlers.
        LinkUnitStats(activeUnit, unit);
        (team, activeUnit) = (unit.team, unit);
        avatar.Init(unit);
        CreateSpells(unit);
        UpdateUnitInfo(unit);
        // Removing first keeps a single subscription when Init runs again without Release.
        // Removing a handler that isn't there does nothing.
        scene.gameCamera.OnZoomChanged -= OnZoomChanged;
        scene.gameCamera.OnZoomChanged += OnZoomChanged;
        OnZoomChanged(scene.gameCamera);
    }

    public void Release()
    {
        LinkUnitStats(activeUnit, null);
        (team, activeUnit) = (null, null);
        avatar.Release();
        foreach (IUiGameHudSpell view in createdSpellViews)
            view.Release();
        scene.gameCamera.OnZoomChanged -= OnZoomChanged;
    }

    /// <summary>Hides the health bar and stops its updates until <see cref="PlayTeamHealthBarAnimation"/> has filled it.</summary>
    public void StopUpdates()
    {
        lockUpdates = true;
        bar_hp.sceneObject.active = bar_hp_empty.sceneObject.active = false;
    }

    /// <summary>
    /// Ignores units of other teams, and after Release, when team is null, each unit that has one.
    /// For the unit already active, numbers and health are refreshed but portrait and spells aren't
    /// rebuilt.
    /// </summary>
    public void SetActiveUnit(Unit unit)
    {
        if (unit.team != team)
            return;
        if (unit == activeUnit)
        {
            UpdateUnitInfo(unit);
            return;
        }
        LinkUnitStats(activeUnit, unit);
        activeUnit = unit;
        Show(unit);
    }

    /// <summary>Lets the player look at another unit of the team while the active one stays at turn.</summary>
    public void ShowPreviewUnit(Unit unit)
    {
        // activeUnit and its stat handlers stay untouched. Frame chooses by
        // scene.context.previewUnit, so the numbers written here last only while that names the
        // same unit.
        if (unit.team == team)
            Show(unit);
    }

    public void UpdateUnitInfo(Unit? unit)
    {
        if (unit is null)
            return;
        UpdateUnitStats(unit);
        UpdateHpBar(unit);
    }

    public void UpdateUnitStats(Unit unit)
    {
        UnitUiStats stats = scene.uiStats.Get(unit);
        // A spell that was chosen on the way may be paid with what still flies to its counter.
        wind.SetIntCached(Math.Max(0, stats.air));
        earth.SetIntCached(Math.Max(0, stats.earth));
        fire.SetIntCached(Math.Max(0, stats.fire));
        water.SetIntCached(Math.Max(0, stats.water));
        health.SetIntCached(stats.hpAbs);
        moves.SetIntCached(stats.move);
    }

    public void UpdateHpBar(Unit unit)
    {
        if (lockUpdates)
            return;
        UnitUiStats stats = scene.uiStats.Get(unit);
        bar_hp.sceneObject.active = !stats.dead;
        // A maximum below 1 is left out because it would be the divisor below. For a dead unit the
        // bar is already hidden and keeps its last fill.
        if (stats.dead || stats.maxhp < 1)
            return;
        float missing = HealthShare.Shown(stats.hp / (float)stats.maxhp) - bar_hp.fillAmount;
        // Closes a share of the gap that grows with the frame's length: at 1/60 s it is 0.0167 *
        // 0.97 * 8, about 13%. From about 0.13 s on the cap of 1 applies, so a long frame lands on
        // the target instead of passing it.
        bar_hp.fillAmount += MathF.Min(1, world.time.delta * EaseShare * EaseSpeed) * missing;
    }

    public void CreateSpells(Unit unit)
    {
        nameObj.text = Localization.Loc(GameService.HeroManager.GetShortNameId(unit.hero));
        // Runs over the views, not the spells: with four views and two spells the last two views
        // are hidden, while spells beyond the last view get none.
        for (int i = 0; i < createdSpellViews.Count; i++)
        {
            bool isTaken = i < unit.spells.Count;
            createdSpellViews[i].SetActive(isTaken);
            if (!isTaken)
                continue;
            createdSpellViews[i].Init(unit, unit.spells[i]);
            createdSpellViews[i].Refresh();
        }
    }

    public void InstantiateObjects()
    {
        // The views outlive a change of unit. Once each slot has one, a further Init only resets
        // them instead of adding a second set.
        if (createdSpellViews.Count >= spellRoots.Length)
        {
            foreach (IUiGameHudSpell view in createdSpellViews)
                view.Init();
            return;
        }
        foreach (RectTransform slot in spellRoots)
            createdSpellViews.Add(
                spellTemplate is null ? new SimpleSpellButtonTemplate().Instantiate(slot) : spellTemplate.Instantiate(slot)
            );
    }

    /// <summary>
    /// Moves the handlers from one unit's stats to the other's; either may be null. Passing the
    /// same unit twice leaves one subscription, since removal comes first. Movement has no handler
    /// here: its effect comes through TryShowMoveEffect.
    /// </summary>
    public void LinkUnitStats(Unit? oldUnit, Unit? newUnit)
    {
        if (oldUnit is not null)
        {
            UnitUiStats old = scene.uiStats.Get(oldUnit);
            old.stat[Stat.Air].onValueChanged -= OnAirValueChanged;
            old.stat[Stat.Fire].onValueChanged -= OnFireValueChanged;
            old.stat[Stat.Earth].onValueChanged -= OnEarthValueChanged;
            old.stat[Stat.Water].onValueChanged -= OnWaterValueChanged;
            old.stat[Stat.Hp].onValueChanged -= OnHpValueChanged;
        }
        if (newUnit is null)
            return;
        UnitUiStats stats = scene.uiStats.Get(newUnit);
        stats.stat[Stat.Air].onValueChanged += OnAirValueChanged;
        stats.stat[Stat.Fire].onValueChanged += OnFireValueChanged;
        stats.stat[Stat.Earth].onValueChanged += OnEarthValueChanged;
        stats.stat[Stat.Water].onValueChanged += OnWaterValueChanged;
        stats.stat[Stat.Hp].onValueChanged += OnHpValueChanged;
    }

    public RectTransform? FindCounter(TokenTypeEnum type) =>
        type switch
        {
            TokenTypeEnum.firePoints => fireObjTarget,
            TokenTypeEnum.airPoints => windObjTarget,
            TokenTypeEnum.earthPoints => earthObjTarget,
            TokenTypeEnum.waterPoints => waterObjTarget,
            _ => null,
        };

    public IUiGameHudSpell? GetSpellView(Spell spell) => createdSpellViews.Find(view => view.spell == spell);

    /// <summary>The bar fills up, and then sinks to what the unit really has.</summary>
    public void PlayTeamHealthBarAnimation()
    {
        FillUp(bar_hp_empty);
        // Unlocks only when the fill has ended. The next UpdateHpBar then eases from a full bar
        // down to the real share.
        FillUp(bar_hp).Then(() => lockUpdates = false);
    }

    public void TryShowMoveEffect(Unit unit, bool increase)
    {
        if (unit == activeUnit || unit == scene.context.previewUnit)
            hud.PlayMainStatEffect(Stat.Move, increase);
    }

    /// <summary>An element has been gained and has arrived, or is lost.</summary>
    public void OnValueChanged(int stat, int delta) =>
        hud.ShowStatEffect(delta > 0 ? stat : Stat.None, delta > 0 ? Stat.None : stat, Stat.None);

    /// <summary>
    /// Drops changes of units other than the active one, a previewed teammate included.
    /// </summary>
    public void OnValueChanged(Unit unit, int stat, int delta)
    {
        if (unit == activeUnit)
            OnValueChanged(stat, delta);
    }

    public void OnAirValueChanged(int delta) => TellLoss(Stat.Air, delta);

    public void OnFireValueChanged(int delta) => TellLoss(Stat.Fire, delta);

    public void OnEarthValueChanged(int delta) => TellLoss(Stat.Earth, delta);

    public void OnWaterValueChanged(int delta) => TellLoss(Stat.Water, delta);

    /// <summary>
    /// Unlike the elements, health reports gains as well as losses straight from the stat event.
    /// </summary>
    public void OnHpValueChanged(int delta) => hud.PlayMainStatEffect(Stat.Hp, delta > 0);

    public void OnZoomChanged(GameCamera camera) => spellAreaRoot.localScale = new(camera.wideCameraMode ? WideScale : 1);

    public IEnumerator LoadFullSpellButtonsYield()
    {
        ResourceRequest<ITemplate> request = world.resources.LoadLater<ITemplate>("Prefabs/UI/spell_template");
        yield return request;
        // A result of another type becomes null here, and the simple buttons then stay in use.
        spellTemplate = request.result as IViewTemplate<UiGameHudSpell>;
        ChangeToFullAnimationSpellButtons();
    }

    /// <summary>
    /// Does nothing without a template and skips views that are already full, so a repeated call
    /// changes only what is still simple.
    /// </summary>
    public void ChangeToFullAnimationSpellButtons()
    {
        if (spellTemplate is null)
            return;
        for (int i = 0; i < createdSpellViews.Count; i++)
        {
            IUiGameHudSpell old = createdSpellViews[i];
            if (old is UiGameHudSpell)
                continue;
            UiGameHudSpell full = spellTemplate.Instantiate(spellRoots[i]);
            // A view that was never given a unit has no spell to pass on.
            if (old.unit is { } unit)
                full.Init(unit, old.spell);
            else
                full.SetActive(false);
            full.SetActive(old.IsActive());
            if (old.tutorialDisableTooltipAutohide)
                full.TutorialDisableTooltipAutohide();
            // Keeps the button findable under the name it had before the swap.
            full.input.sceneObject.name = old.input.sceneObject.name;
            createdSpellViews[i] = full;
            // Comes last, because unit, spell, visibility and name are read from the old view
            // above.
            old.Release();
            old.rootObject.Destroy();
        }
    }

    protected override void Created()
    {
        // Locks and hides the bar from the start, so frames before the opening animation can't
        // show it.
        StopUpdates();
        wind = new(windObj);
        earth = new(earthObj);
        fire = new(fireObj);
        water = new(waterObj);
        health = new(healthObj);
        moves = new(moveObj);
    }

    protected override void Frame()
    {
        // A preview from another team is passed over in favour of the active unit. Without an
        // active unit, before Init or after Release, nothing is updated.
        if (activeUnit is not null)
            UpdateUnitInfo(scene.context.previewUnit is { } preview && preview.team == team ? preview : activeUnit);
    }

    /// <summary>
    /// Passes on losses only. A gain is shown when the element reaches its counter, so reporting it
    /// here too would show it early.
    /// </summary>
    private static void TellLoss(int stat, int delta)
    {
        if (delta < 0)
            hud.GetPlayerTeam().OnValueChanged(stat, delta);
    }

    private Tween FillUp(Image bar)
    {
        bar.sceneObject.active = true;
        bar.fillAmount = 0;
        return world.tweens.To(() => bar.fillAmount, value => bar.fillAmount = value, 1, BarSeconds).For(this);
    }

    private void Show(Unit unit)
    {
        avatar.SetActiveUnit(unit);
        UpdateUnitInfo(unit);
        CreateSpells(unit);
    }
}
