/*
 * Owns the interface of one battle from Init to Release. Init keeps the scene and builds the HUD;
 * CreateLevelConfig needs that scene and so must come later.
 */
using System.Collections;
using Viruzurive.Engine.Canvas;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.BattleView.Banners;
using Viruzurive.Game.BattleView.Menu;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Hud;

/// <summary>The interface over a battle: its HUD, its banners, its timer.</summary>
public sealed class UiManager : ComponentUnderProfiler
{
    private bool _uiLock;
    private SceneManager? scene;

    public UiGameHud? UiGameHud { get; private set; }
    public required NotificationHelper Notification { get; init; }
    public required TurnTimeOutAction TurnTimeOutAction { get; init; }
    public CanvasRoot canvas => Get<CanvasRoot>();

    public void Init(SceneManager scene)
    {
        this.scene = scene;
        UiGameHud = UiGameHudTemplate.Build(transform, scene);
        // Puts the HUD ahead of the transform's other children, though it was added after them.
        UiGameHud.transform.SetAsFirstSibling();
    }

    /// <summary>For a battle whose teams the player chooses.</summary>
    public UiLevelConfig CreateLevelConfig() => LevelConfigTemplate.Build(transform, scene!);

    /// <summary>Speech comes one after the other.</summary>
    public IEnumerator WhileBusySemaphore(IEnumerator body)
    {
        while (_uiLock) yield return null;
        // No yield lies between the end of the wait and this line, so of several waiting routines
        // only one gets through.
        _uiLock = true;
        yield return body;
        _uiLock = false;
    }

    /// <summary>
    /// The HUD is released before it is destroyed, so that it stops listening to the scene's stats.
    /// The banners are destroyed too, and Notification must not be used afterwards.
    /// </summary>
    public void Release()
    {
        TurnTimeOutAction.Hide();
        UiGameHud?.Release();
        UiGameHud?.sceneObject.Destroy();
        UiGameHud = null;
        Notification.sceneObject.Destroy();
    }
}
