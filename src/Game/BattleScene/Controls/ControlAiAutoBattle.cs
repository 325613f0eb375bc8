using Viruzurive.Game.BattleScene.Selection;

namespace Viruzurive.Game.BattleScene.Controls;

/// <summary>Nobody watches the rest of the battle: it is decided at once.</summary>
public sealed class ControlAiAutoBattle(SceneManager scene) : Control
{
    private const int EvenChance = 50;

    public override void Init() => SelectionManager.Empty();

    public override void Update()
    {
        SceneContext context = scene.context;
        context.winner = context.match.randomGenerator.Get(0, 100) <= EvenChance ? context.match.team2 : context.match.team1;
        context.ActivateControl(null);
        scene.uiGameHud.TurnEndInstant();
    }
}
