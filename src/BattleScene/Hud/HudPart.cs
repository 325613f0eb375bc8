using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Hud;

/// <summary>Something of the HUD. Templates make it before there is a battle, so it finds the one that runs when it needs it.</summary>
public abstract class HudPart : ComponentUnderProfiler
{
    protected static SceneManager scene => SceneManager.Running;
    protected static UiGameHud hud => scene.uiGameHud;
}
