using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Sounds;
using Viruzurive.BattleView.Sounds.Voices;
using Viruzurive.BattleView.Units;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Casts.Critical;

/// <summary>
/// Takes the caster of a critical strike out of the battle for a moment, plays the spell's clip around it, and puts it back.
/// </summary>
public sealed class UiGameHudVideo : HudPart
{
    private const float FADE_OUT_TIME = .4f;
    private const float FADE_IN_TIME = .4f;
    private const float MOVE_IN_TIME = .5f;
    private const float SecondsWithoutClip = .5f;

    /// <summary>How high the camera looks at the caster: the lower bar is the larger one.</summary>
    private const float MiddleShare = .3f;
    private const float CloseCells = 5,
        UsualCells = 10;

    private UnitView? castorUnitView;
    private CriticalStrikeClip? clip;
    private Vector3 cameraPlace;

    /// <param name="middle">Called when the clip is over and still hides the field.</param>
    public IEnumerator ShowSpecialSpell(Spell spell, Unit unit, Action? middle)
    {
        IViewTemplate<CriticalStrikeClip>? found =
            world.resources.Load<ITemplate>(CriticalStrikeTemplate.Folder + spell.criticalStrike) as IViewTemplate<CriticalStrikeClip>;
        if (found is null || scene.groundView.GetUnitById(unit) is not { } caster)
        {
            yield return Wait.Seconds(SecondsWithoutClip);
            yield break;
        }
        (castorUnitView, cameraPlace) = (caster, scene.gameCamera.viewPos);
        SpriteRenderer cover = scene.groundView.WhiteCover;
        // The camera may leave the field's bounds here, so that a caster at the edge stands in the middle too.
        scene.gameCamera.enableBoundings = false;
        MoveCamera(
            caster.transform.position + new Vector3(0, caster.animator.gameHeight * caster.animator.modelScale * MiddleShare, 0),
            CloseCells,
            Easing.Linear
        );
        (cover.alpha, cover.sceneObject.active) = (0, true);
        Fade(cover, .5f, MOVE_IN_TIME);
        caster.animator.ApplySortingLayer(BattleLayers.Above);
        yield return Wait.Seconds(MOVE_IN_TIME);

        Fade(cover, 1, FADE_IN_TIME);
        CriticalStrikeClip playing = clip = found.Instantiate(transform);
        playing.Play(spell, caster);
        Fade(playing, 1, FADE_IN_TIME);
        GameService.AudioPlayer.PlaySound(NameAudioHelper.CriticalStrike);
        GameService.VoiceoverManager.RaiseTrigger(VoiceoverTriggerType.SpellCasted, unit.name);
        yield return Wait.Seconds(playing.length - FADE_OUT_TIME);

        Vector3 place = caster.transform.position;
        middle?.Invoke();
        // A caster that has teleported goes back to the field at once, so that the jump isn't seen. Any other stays in front until the
        // field is visible again.
        if (caster.transform.position != place)
            caster.animator.ApplySortingLayer(BattleLayers.Ground);
        Fade(playing, 0, FADE_OUT_TIME);
        Fade(cover, .5f, FADE_OUT_TIME);
        yield return Wait.Seconds(FADE_OUT_TIME);
        caster.animator.ApplySortingLayer(BattleLayers.Ground);

        Fade(cover, 0, MOVE_IN_TIME);
        MoveCamera(cameraPlace, UsualCells, Easing.InOutQuad);
        yield return Wait.Seconds(MOVE_IN_TIME);
        Stop();
    }

    /// <summary>Ends the clip at any point and puts everything back as it was before.</summary>
    public void Stop()
    {
        if (castorUnitView is not { } caster)
            return;
        castorUnitView = null;
        world.tweens.Kill(this);
        scene.gameCamera.enableBoundings = true;
        scene.groundView.WhiteCover.sceneObject.active = false;
        if (caster.Exists())
            caster.animator.ApplySortingLayer(BattleLayers.Ground);
        if (clip.Exists())
            clip.sceneObject.Destroy();
        clip = null;
    }

    private void MoveCamera(Vector3 to, float cells, Easing zoom)
    {
        scene.gameCamera.MoveTo(to, Easing.OutSine, MOVE_IN_TIME, null);
        scene.gameCamera.ZoomTo(cells, zoom, MOVE_IN_TIME, null);
    }

    private void Fade(Renderer cover, float alpha, float seconds) =>
        world.tweens.To(() => cover.alpha, value => cover.alpha = value, alpha, seconds).For(this);

    private void Fade(CriticalStrikeClip shown, float alpha, float seconds) =>
        world.tweens.To(() => shown.alpha, value => shown.alpha = value, alpha, seconds).For(this);
}
