using System.Numerics;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.Metagame.BattleSetup;

namespace Viruzurive.Gallery.Pages;

/// <summary>The player holds a fighter.</summary>
public sealed class BattleUnitTooltipPage : BattleHudPage
{
    public override string name => "battle-unit";

    public override void Build(Stage stage)
    {
        base.Build(stage);
        BattleInjection.current!.ShowHeroInfo(SceneManager.Match!.team1.units[^1], Alignment.Left);
    }
}

/// <summary>The player holds the first spell.</summary>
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
        stage.machine.input.Post(InputRecord.Press(middle));
    }
}
