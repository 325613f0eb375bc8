using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Hud.Gladiator;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>A battle between others. The player may pause it and leave.</summary>
public sealed class WatchedBattlePage : BotBattlePage
{
    public override string name => "battle-watched";

    public override void Build(Stage stage)
    {
        base.Build(stage);
        UiGameHud hud = SceneManager.UiGameHud!;
        hud.Get<UiGameHudGladiator>().EnableMode();
        hud.EnableGladiatorMode(betOnBlue: false);
    }
}
