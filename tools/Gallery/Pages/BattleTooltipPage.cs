/*
 * Shows a battle's tooltips and the choice of an area by three routes: a direct call to the
 * injection for a fighter, posted mouse input for a spell, and the scene's context for a spell
 * from the book.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>The tooltip that appears while the player holds a fighter.</summary>
public sealed class BattleUnitTooltipPage : BattleHudPage
{
    public override string name => "battle-unit";

    public override void Build(Stage stage)
    {
        base.Build(stage);
        BattleInjection.current!.ShowHeroInfo(SceneManager.Match!.team1.units[^1], Alignment.Left);
    }
}

/// <summary>The tooltip that appears while the player holds the first spell.</summary>
public sealed class BattleSpellTooltipPage : BattleHudPage
{
    public override string name => "battle-spell";
    public override float seconds => 2;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        RectTransform button = scene.uiGameHud.playerTeam.GetSpellView(scene.context.activeUnit!.spells[0])!.rootObject.rectangle;
        Vector2 middle = button.ToWorld(button.rect.Middle);
        stage.machine.input.Post(InputRecord.Move(middle));
        // No release follows, so the button stays held, which is what the tooltip needs. The move
        // comes first to bring the pointer over it.
        stage.machine.input.Post(InputRecord.Press(middle));
    }
}

/// <summary>A battle in which the player chooses the area of a spell.</summary>
public sealed class BattleZonePage : BattleHudPage
{
    public override string name => "battle-zone";

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        // A book spell is paid from the team's book and not from a hero's elements, so the book is
        // filled before the spell is used.
        SpellBookUnit book = scene.match.team1.spellBook!;
        (book.fire, book.air, book.earth, book.water) = (9, 9, 9, 9);
        // Takes the first spell that belongs to the book and is aimed at a zone; First throws if
        // there is none.
        scene.context.OnUseBookSpell(
            scene.match.team1,
            GameService.SpellManager.spells.First(spell => spell is { isSpellBookSpell: true, inputRule: Zone })
        );
    }
}
