using Viruzurive.Art.Fields;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Pictures;
using Viruzurive.BattleView.Sounds;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Units;

/// <summary>
/// A fallen unit's gravestone with the weapon that it held. Dust hides how the stone replaces the body, and the stone sinks when the turn
/// passes.
/// </summary>
public sealed class GraveView : SortingIndexHelper
{
    private const string Start = "start",
        Rest = "rest",
        Hide = "hide",
        Rise = "rise";
    private const string Stone = "stone",
        Shadow = "shadow",
        Left = "left";

    /// <summary>The time at which the dust over the fallen unit is thickest. The stone replaces the body then.</summary>
    private const float ExchangeSeconds = .82f;
    private const float Jump = ExchangeSeconds + .001f;
    private const float TitanSize = 1.12f;

    private static readonly Vector2 full = new(GroundCellView.PictureScale);

    /// <summary>The place of the fallen unit's weapon: beside the stone, so that it leans on it.</summary>
    private static readonly Vector3 beside = new(62, -18, 0);

    private static readonly ClipSet clips = new ClipSet(
        new Clip(Start, 1.3f)
            .Grow(Stone, (0, default), (ExchangeSeconds, default), (Jump, new(106, 92)), (.94f, new(97, 104)), (1.06f, full))
            .Fade(Shadow, (0, 0), (ExchangeSeconds, 0), (Jump, 1))
            .Fade(Left, (0, 0), (ExchangeSeconds, 0), (Jump, 1))
            .Turn(Left, (0, -28), (.9f, -28), (1.1f, 3), (1.2f, 0))
            .Call(ExchangeSeconds, Rise),
        new Clip(Rest, .1f).Grow(Stone, (0, full)).Fade(Shadow, (0, 1)).Fade(Left, (0, 1)).Turn(Left, (0, 0)),
        new Clip(Hide, .45f)
            .Grow(Stone, (0, full), (.12f, new(104, 108)), (.45f, new(70, 0)))
            .Fade(Shadow, (0, 1), (.4f, 0))
            .Fade(Left, (0, 1), (.2f, 0))
    );

    private Animator animator = null!;
    private Action showKeepsake = null!;

    /// <summary>Raised in the frame in which the stone appears. The body has to disappear in the same frame.</summary>
    public event Action? OnRisen;

    public event Action? OnGraveAnimationFinished;

    public static GraveView Create(Transform parent, BattlePictures pictures, Unit fallen)
    {
        SceneObject top = new("grave", parent),
            shadow = Show(Shadow, pictures.Get("grave/shadow")),
            stone = Show(Stone, pictures.Get(StoneOf(fallen))),
            left = Show(Left, null);
        left.transform.localPosition = beside;
        if (fallen.hero.titan)
            top.transform.localScale *= TitanSize;
        GraveView view = top.Add(new GraveView { objects = [shadow, stone, left] });
        view.animator = top.Add<Animator>();
        view.animator.clips = clips;
        view.animator.Bind(Rise, view.Stand);
        view.animator.OnStateEnded += view.OnStateEnded;
        view.showKeepsake = () => left.Get<SpriteRenderer>().sprite = pictures.figures.GetKeepsake(fallen.hero.figure);
        pictures.figures.PrepareKeepsake(fallen.hero.figure);
        return view;

        SceneObject Show(string name, Sprite? picture)
        {
            SpriteRenderer renderer = new SceneObject(name, top.transform).Add<SpriteRenderer>();
            renderer.transform.localScale = new(GroundCellView.PictureScale, GroundCellView.PictureScale, 1);
            (renderer.sprite, renderer.sortingLayer) = (picture, BattleLayers.Ground);
            return renderer.sceneObject;
        }
    }

    /// <summary>Shows a grave that has stood there for a while, without its rising.</summary>
    public void ShowAtRest()
    {
        showKeepsake();
        animator.Play(Rest);
    }

    public void Sink() => animator.Play(Hide);

    public void GraveAnimationFinished() => OnGraveAnimationFinished?.Invoke();

    private void Stand()
    {
        showKeepsake();
        OnRisen?.Invoke();
        GameService.AudioPlayer.PlaySound(NameAudioHelper.Grave);
    }

    /// <summary>Chooses the unit's gravestone by its name and slot, so that it gets the same one when the battle is resumed.</summary>
    private static string StoneOf(Unit fallen) =>
        FieldPictures.GraveStones[(int)((uint)StableHash.Of(fallen.name + fallen.slotId) % FieldPictures.GraveStones.Count)];

    private void OnStateEnded(string state)
    {
        if (state == Start)
            GraveAnimationFinished();
        if (state == Hide)
            sceneObject.Destroy();
    }
}
