using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Hud;

/// <summary>
/// The base of the HUD's parts. Templates create them before there is a battle, so they look up the running battle whenever they need it.
/// </summary>
public abstract class HudPart : ComponentUnderProfiler
{
    protected static SceneManager scene => SceneManager.Running;
    protected static UiGameHud hud => scene.uiGameHud;
}
