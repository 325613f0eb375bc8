using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Hud.Gladiator;

/// <summary>Makes the HUD fit a battle that the player only watches.</summary>
public sealed class UiGameHudGladiator : ComponentUnderProfiler
{
    public required CanvasGroup[] hide { get; init; }
    public required CanvasGroup[] show { get; init; }

    public void EnableMode()
    {
        foreach (CanvasGroup group in hide)
            group.sceneObject.active = false;
        foreach (CanvasGroup group in show)
            group.sceneObject.active = true;
    }
}
