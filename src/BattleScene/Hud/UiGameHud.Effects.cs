using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView;
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleScene.Hud;

/// <summary>Small answers of the counters to what happens, and the numbers that fly to them.</summary>
public sealed partial class UiGameHud
{
    public required Animator resourcesAnimatorWind { get; init; }
    public required Animator resourcesAnimatorEarth { get; init; }
    public required Animator resourcesAnimatorFire { get; init; }
    public required Animator resourcesAnimatorWater { get; init; }
    public required Animator hudLifebottleAnimator { get; init; }
    public required Animator hudSpeedbootAnimator { get; init; }

    /// <summary>The parent of all numbers that are still flying to a counter.</summary>
    public required SceneObject consumptionAnimations { get; init; }

    /// <summary>Flashes the counter of an element that is gained, lost, or missing for a spell; 0 for none.</summary>
    public void ShowStatEffect(int add, int remove, int need)
    {
        EnableResourceAnimators(true);
        PlayElement(add, "add");
        PlayElement(remove, "consume");
        PlayElement(need, "not-enough");
        UpdateSpellBookButton();
    }

    public void PlayMainStatEffect(int stat, bool increase)
    {
        if (stat == Stat.Move)
            hudSpeedbootAnimator.Play(increase ? "hud_speedboot_up" : "hud_speedboot_down");
        else if (stat == Stat.Hp)
            hudLifebottleAnimator.Play(increase ? "hud_lifebottle_up" : "hud_lifebottle_down");
    }

    public SceneObject GetConsumptionAnimationsRoot() => consumptionAnimations;

    public int CountAnimatedOnjects() => CountAnimatedOnjects(consumptionAnimations);

    public int CountAnimatedOnjects(SceneObject root) => root.transform.children.Count;

    /// <summary>Removes flying numbers that never arrived, so that nothing waits for them any more.</summary>
    public void DropAnimatedObjects()
    {
        for (int i = consumptionAnimations.transform.children.Count - 1; i >= 0; i--)
            consumptionAnimations.transform.children[i].sceneObject.Destroy();
    }

    public IEnumerator WaitResourceConsumptionAnimationsEnd()
    {
        while (CountAnimatedOnjects() > 0 || scene.playback.isShowing)
            yield return null;
    }

    float IFieldHud.scaleFactor => scene.uiManager.canvas.scaleFactor;

    RectTransform? IFieldHud.FindCounter(TokenTypeEnum type) => playerTeam.FindCounter(type);

    void IFieldHud.OnValueChanged(int stat, int change) => playerTeam.OnValueChanged(stat, change);

    private void PlayElement(int stat, string what)
    {
        (Animator? animator, string element) = stat switch
        {
            Stat.Fire => (resourcesAnimatorFire, "fire"),
            Stat.Air => (resourcesAnimatorWind, "wind"),
            Stat.Earth => (resourcesAnimatorEarth, "earth"),
            Stat.Water => (resourcesAnimatorWater, "water"),
            _ => ((Animator?)null, ""),
        };
        animator?.Play($"hud_resources_{what}_{element}");
    }

    private void EnableResourceAnimators(bool enable)
    {
        foreach (
            Animator animator in (ReadOnlySpan<Animator>)
                [resourcesAnimatorWind, resourcesAnimatorEarth, resourcesAnimatorFire, resourcesAnimatorWater]
        )
        {
            // A counter that is stopped in the middle of an animation would keep its light for the rest of the battle.
            if (!enable)
                animator.Play("hud_resources_idle");
            animator.enabled = enable;
        }
    }
}
