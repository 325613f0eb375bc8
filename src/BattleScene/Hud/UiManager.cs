using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Speech;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Hud;

/// <summary>The interface over a battle: its HUD, its banners and its timer. It also makes speakers wait for each other.</summary>
public sealed class UiManager : ComponentUnderProfiler
{
    private NotificationHelper? notification;
    private HudPictures? loaded;
    private bool uiLock;

    /// <summary>The HUD of the battle; none when there is no battle.</summary>
    public UiGameHud? UiGameHud { get; private set; }
    public required NotificationHelper Notification
    {
        get => notification ?? throw new InvalidOperationException("The battle's banners are gone.");
        init => notification = value;
    }
    public required ScenarioSpeechView ScenarioSpeechView { get; init; }
    public required TurnTimeOutAction TurnTimeOutAction { get; init; }
    public CanvasRoot canvas => Get<CanvasRoot>();
    public HudPictures pictures => loaded ??= new(world.resources);

    public void Init(SceneManager scene)
    {
        InstantiateBattleHud();
        ScenarioSpeechView.InitWith(new ScenarioSpeechViewBattleService()).InitWith(scene.services.audioPlayer);
    }

    public void InstantiateBattleHud()
    {
        if (world.resources.Load<ITemplate>(UiGameHudTemplate.Path) is not IViewTemplate<UiGameHud> template)
            throw new InvalidOperationException("The battle's HUD has no template.");
        UiGameHud = template.Instantiate(transform);
        UiGameHud.transform.SetAsFirstSibling();
    }

    /// <summary>Runs a speech once nobody else speaks. If it fails, later speeches can still run.</summary>
    public IEnumerator WhileBusySemaphore(IEnumerator body)
    {
        while (uiLock)
            yield return null;
        uiLock = true;
        yield return new Guarded(body, static fault => Log.Error("UiManager.WhileBusySemaphore ~ a speech breaks off", fault));
        uiLock = false;
    }

    public void Release()
    {
        TurnTimeOutAction.Hide();
        if (UiGameHud is { } hud)
        {
            hud.sceneObject.active = false;
            // A HUD whose battle hasn't been built yet has nothing to release.
            if (SceneManager.GameCamera is not null)
                hud.Release();
            hud.sceneObject.Destroy();
            UiGameHud = null;
        }
        notification?.sceneObject.Destroy();
        notification = null;
        loaded?.Release();
        loaded = null;
        world.resources.UnloadUnused();
    }
}
