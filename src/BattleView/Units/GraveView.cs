using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Pictures;
using Viruzurive.BattleView.Sounds;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Units;

/// <summary>A gravestone. It rises where somebody falls, and sinks when the turn passes.</summary>
public sealed class GraveView : SortingIndexHelper
{
    private const string Start = "start",
        Rest = "rest",
        Hide = "hide",
        Rise = "rise";
    private const string Stone = "stone",
        Shadow = "shadow";

    private static readonly ClipSet clips = new ClipSet(
        new Clip(Start, 1.3f)
            .Grow(Stone, (0, new(60, 0)), (.6f, new(60, 0)), (.82f, new(94, 116)), (.96f, new(103, 94)), (1.08f, new(100)))
            .Fade(Shadow, (0, 0), (.6f, 0), (.85f, 1))
            .Call(.6f, Rise),
        new Clip(Rest, .1f).Grow(Stone, (0, new(100))).Fade(Shadow, (0, 1)),
        new Clip(Hide, .45f).Grow(Stone, (0, new(100)), (.12f, new(104, 108)), (.45f, new(70, 0))).Fade(Shadow, (0, 1), (.4f, 0))
    );

    private Animator animator = null!;

    public event Action? OnGraveAnimationFinished;

    public static GraveView Create(Transform parent, BattlePictures pictures)
    {
        SceneObject top = new("grave", parent),
            shadow = Show(Shadow, "grave/shadow"),
            stone = Show(Stone, "grave");
        GraveView view = top.Add(new GraveView { objects = [shadow, stone] });
        view.animator = top.Add<Animator>();
        view.animator.clips = clips;
        view.animator.Bind(Rise, static () => GameService.AudioPlayer.PlaySound(NameAudioHelper.Grave));
        view.animator.OnStateEnded += view.OnStateEnded;
        return view;

        SceneObject Show(string name, string picture)
        {
            SpriteRenderer renderer = new SceneObject(name, top.transform).Add<SpriteRenderer>();
            renderer.transform.localScale = new(GroundCellView.PictureScale, GroundCellView.PictureScale, 1);
            (renderer.sprite, renderer.sortingLayer) = (pictures.Get(picture), BattleLayers.Ground);
            return renderer.sceneObject;
        }
    }

    /// <summary>Shows a grave that has stood there for a while, without its rising.</summary>
    public void ShowAtRest() => animator.Play(Rest);

    public void Sink() => animator.Play(Hide);

    public void GraveAnimationFinished() => OnGraveAnimationFinished?.Invoke();

    private void OnStateEnded(string state)
    {
        if (state == Start)
            GraveAnimationFinished();
        if (state == Hide)
            sceneObject.Destroy();
    }
}
