/*
 * Leads from a press on a spell to the Casting state, for the unit's own spells and for those of
 * the book. While the unit is acting, the choice is kept in eager, and TakeUpEager begins it
 * later. StartSpell checks the price and looks for targets, then casts at once or enters
 * PlacingZone or Targeting. A book spell may first ask which unit it moves; StartBookSpell then
 * finds the cell, and CastFromBook ends that path. ActivateSpellState keeps the spell's button in
 * step along the way.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Controls.Player;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Sounds;

namespace Viruzurive.BattleScene.Controls;

/// <summary>
/// The part of the player's turn that leads from a spell's button to its cast: it finds the possible targets and lets the player choose.
/// </summary>
public partial class ControlPlayer
{
    /// <summary>The spell that was chosen while the unit was still walking or casting. It follows as soon as that has ended.</summary>
    private (Spell Spell, Action Begin, double Since)? eager;

    public override void OnUseSpell(Unit unit, Spell spell)
    {
        if (current.aimed == spell)
            return; // he goes on aiming
        // The spell that is just being cast isn't remembered, so another press on its button
        // doesn't cast it twice. When the state neither takes spells nor is acting, the press is
        // lost.
        if (current.takesSpells)
            StartSpell(unit, spell, cell: null);
        else if (current.isActing && (current as Casting)?.spell != spell)
            Remember(unit, spell);
    }

    /// <summary>
    /// Keeps the choice until the unit has done what it is doing, and its button shines. Choosing the same spell again takes the choice back.
    /// </summary>
    private void Remember(Unit caster, Spell spell)
    {
        if (eager is { } before && before.Spell == spell)
        {
            // The second press of a double click comes right after the first and would take the
            // choice back at once, so it is ignored.
            if (!IsDoubleClick(before.Since))
                DropEager();
            return;
        }
        // Only one spell can wait. The earlier one gives up its place and its button's shine, even
        // if the new one is then refused.
        DropEager();
        // On his way a hero may still find what the spell costs.
        if (current is Casting && !caster.CanUseSpell(spell))
        {
            // Refused at once only during a cast; otherwise StartSpell checks the price when the
            // spell begins.
            ActivateSpellState(spell, HudSpellState.NOT_ENOUGH_RESOURCES);
            return;
        }
        eager = (spell, () => StartSpell(caster, spell, cell: null), scene.world.time.realNow);
        ActivateSpellState(spell, HudSpellState.READY_TO_CHOSEN);
    }

    /// <summary>Begins the spell that the player has already chosen, if he may still do so.</summary>
    private void TakeUpEager()
    {
        // Read before DropEager clears it. The field has to be empty before the action runs,
        // because OnUseBookSpell may fill it again.
        Action? begin = eager?.Begin;
        DropEager();
        if (!isReleased && current.takesSpells)
            begin?.Invoke();
    }

    private void DropEager()
    {
        if (eager is { } chosen)
            ActivateSpellState(chosen.Spell, HudSpellState.CHOSEN_TO_READY);
        eager = null;
    }

    /// <param name="cell">None until the player has chosen one.</param>
    public void StartSpell(Unit caster, Spell spell, GroundCell? cell)
    {
        // Without an allowed id, every spell may be started.
        if (allowedSpellId is { Length: > 0 } allowed && allowed != spell.id)
            return;
        if (!caster.CanUseSpell(spell))
        {
            ActivateSpellState(spell, HudSpellState.NOT_ENOUGH_RESOURCES);
            return;
        }
        // Such a spell is cast without a cell, but only if it would reach somebody.
        if (!spell.inputRule.needTargetSelection)
        {
            if (spell.HasTargets(caster))
                Cast(caster, spell, cell: null);
            else
                ShowNoTargetPopup();
            return;
        }
        // A caller that already has a cell skips both the search and the question.
        if (cell is null)
        {
            List<GroundCell> candidates = spell.inputRule.Get(caster, spell);
            if (candidates.Count == 0)
            {
                ShowNoTargetPopup();
                return;
            }
            if (spell.AsksWhom(candidates))
            {
                StartSpellTarget(caster, spell, candidates);
                return;
            }
            // The player needn't be asked, so the first candidate is taken. The list can't be
            // empty here, since that case has returned above.
            cell = candidates[0];
        }
        Cast(caster, spell, cell);
    }

    public override void OnUseBookSpell(Spell spell)
    {
        if (current.isActing)
        {
            DropEager();
            // Keeps the call of this very method, so that all its conditions are tested again when
            // the unit has finished.
            eager = (spell, () => OnUseBookSpell(spell), scene.world.time.realNow);
        }
        if (state != State.WAIT || !current.takesSpells || context.activeTeam is not { } team)
            return;
        SelectionManager.UnitSelected();
        // A spell that moves a unit needs two choices: first the unit, which is handed on as
        // casterUnit, and then the goal in StartBookSpell.
        if (ChooseWhomItMoves(spell) is not { } rule)
        {
            StartBookSpell(team, spell, casterUnit: null);
            return;
        }
        List<GroundCell> units = rule.Get(team, spell);
        Enter(new ChoosingForBook(this, spell, units, chosen => StartBookSpell(team, spell, chosen.unit)));
    }

    public override void OnCancelBookSpell()
    {
        if (current.isForBook)
            OnStartWait();
    }

    /// <summary>Shows the state of a spell on its button.</summary>
    internal void ActivateSpellState(Spell spell, HudSpellState spellState)
    {
        UiGameHud hud = scene.uiGameHud;
        hud.playerTeam.GetSpellView(spell)?.ActivateState(spellState);
        // Only a refusal goes on from here, with a sound and a sign at each element that is short:
        // with air 2 of 3 and water 5 of 4, only air is marked.
        if (spellState != HudSpellState.NOT_ENOUGH_RESOURCES)
            return;
        GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiInactiveSpell);
        Unit payer = unit;
        if (payer.air < spell.air(payer))
            hud.ShowStatEffect(0, 0, Stat.Air);
        if (payer.water < spell.water(payer))
            hud.ShowStatEffect(0, 0, Stat.Water);
        if (payer.earth < spell.earth(payer))
            hud.ShowStatEffect(0, 0, Stat.Earth);
        if (payer.fire < spell.fire(payer))
            hud.ShowStatEffect(0, 0, Stat.Fire);
    }

    /// <summary>A spell that moves units asks for the unit first.</summary>
    private static InputRule? ChooseWhomItMoves(Spell spell) =>
        spell.Has<TeleportAlly>() ? new Ally()
        : spell.Has<TeleportEnemy>() ? new Enemy()
        : spell.Has<SwapAny>() ? new All()
        : null;

    private void StartSpellTarget(Unit caster, Spell spell, List<GroundCell> candidates)
    {
        scene.idleManager.SetEnabled(false);
        context.SetActiveSpell(spell);
        // A zone is placed by its own rule, so the candidates serve only Targeting.
        if (spell.inputRule is Zone zone)
            Enter(new PlacingZone(this, spell, zone, cell => Cast(caster, spell, cell)));
        else
            Enter(new Targeting(this, caster, spell, candidates));
        ActivateSpellState(spell, HudSpellState.READY_TO_CHOSEN);
    }

    private void Cast(Unit caster, Spell spell, GroundCell? cell) =>
        Enter(new Casting(this, State.SPELL, spell, () => scene.steps.Cast(caster, spell, cell)));

    /// <param name="casterUnit">The unit that the book moves, if it moves one.</param>
    private void StartBookSpell(Team team, Spell spell, Unit? casterUnit)
    {
        if (team.spellBook is { } book && !book.CanUseSpell(spell))
        {
            ActivateSpellState(spell, HudSpellState.NOT_ENOUGH_RESOURCES);
            // The player may have come here from choosing a unit, so the control goes back to
            // waiting instead of staying in that choice.
            OnStartWait();
            return;
        }
        SelectionManager.UnitSelected();
        scene.idleManager.SetEnabled(false);
        context.SetActiveSpell(spell);
        if (!spell.inputRule.needTargetSelection)
        {
            Unit asker = team.spellBook ?? unit;
            // The cell comes from the target rule of the main operation, asked for the book or,
            // without one, for the unit. If the rule yields nothing, CastFromBook gets null and
            // reports it.
            CastFromBook(spell, casterUnit, spell.main.targetRule.Get(asker, asker.cell, spell.main, spell).FirstOrDefault());
            return;
        }
        if (spell.inputRule is Zone zone && zone.HasCandidates(unit, spell))
        {
            Enter(new PlacingZone(this, spell, zone, cell => CastFromBook(spell, casterUnit, cell)) { isOfBook = true });
            return;
        }
        // A zone without candidates gets an empty list, which leads to the message that there is
        // no target.
        List<GroundCell> candidates = spell.inputRule.isZone ? [] : spell.inputRule.Get(team, spell);
        // A unit can't change places with itself.
        if (spell.Has<SwapAny>())
            candidates.RemoveAll(cell => cell.unit == casterUnit);
        // Two candidates are always a question, and a single one only if the rule doesn't allow
        // casting by itself. With none, FirstOrDefault passes null on.
        if (candidates.Count > 1 || candidates.Count == 1 && !spell.inputRule.canCastSpellAutomatically)
            Enter(new ChoosingForBook(this, spell, candidates, cell => CastFromBook(spell, casterUnit, cell)));
        else
            CastFromBook(spell, casterUnit, candidates.FirstOrDefault());
    }

    private void CastFromBook(Spell spell, Unit? casterUnit, GroundCell? cell)
    {
        // The single place where a book spell without a goal ends: the player is told, and the
        // control waits again.
        if (cell is null)
        {
            ShowNoTargetPopup();
            OnStartWait();
            return;
        }
        Enter(new Casting(this, State.ACTION_COROUTINE, spell, () => scene.steps.CastFromBook(casterUnit, spell, cell)));
    }
}
