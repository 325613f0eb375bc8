using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Figures;

namespace Viruzurive.Gallery.Editors;

/// <summary>One of the two fighters in the effect editor. It always shows the same side.</summary>
public sealed class UnitDesc
{
    private const float HandleSize = 120,
        OriginSize = 60;

    /// <summary>The handle's share of the size that it is given.</summary>
    private static readonly Vector2 knob = new(.25f);

    private readonly Transform view;
    private readonly IntVector2 direction;
    private UnitAnimator? shown;
    private FxHandle? handle;
    private Transform? origin;

    public UnitDesc(Transform root, string name, Vector2 place, IntVector2 direction)
    {
        view = new SceneObject(name, root).transform;
        (view.localPosition, this.direction) = (new(place, 0), direction);
    }

    public bool isShown => shown is not null;
    public UnitAnimator animator => shown ?? throw new InvalidOperationException($"{view} shows nobody yet.");

    /// <summary>The handle of the selected effect, if one is selected.</summary>
    public FxHandle? offsetHandle => handle;

    public void Place(HeroPropertiesSrc hero, int sortingOrder)
    {
        shown?.sceneObject.DestroyNow();
        shown = EditorField.Place(view, Seasoned.NameOf(hero.character, hero.rank), direction);
        shown.ModifyScale(hero.scale);
        shown.ApplySortingIndex(sortingOrder);
    }

    /// <summary>Plays a movement from its beginning, even if it is playing already.</summary>
    public void Play(string movement)
    {
        animator.FlashAnimation();
        animator.Play(movement, null);
    }

    /// <summary>Lets the fighter breathe while he has nothing to do.</summary>
    public void Rest()
    {
        if (shown is { isStill: true })
            shown.PlayLooped(shown.GetIdleAnimationName());
    }

    /// <summary>The place of an effect in the world.</summary>
    public Vector3 GetUnitWorldPos(FxDesc effect) => ToWorld(effect.GetOffset(animator.gameHeight, animator.isFront));

    /// <summary>The height at which an effect meets the fighter, in the world.</summary>
    public Vector3 GetUnitWorldPosHeightOnly(FxDesc effect) => ToWorld(effect.GetHeightOffset(animator.gameHeight));

    /// <param name="changed">Called when the developer has moved the effect.</param>
    public void AddHandles(FxDesc effect, Action changed)
    {
        if (shown is null)
            return;
        origin = FxHandle.CreateMark(shown.transform, "field/check/off", knob).transform;
        handle = FxHandle.Create(shown.transform, "field/knob", knob, way => Move(effect, way, changed));
    }

    public void RemoveHandles()
    {
        handle?.sceneObject.DestroyNow();
        origin?.sceneObject.DestroyNow();
        (handle, origin) = (null, null);
    }

    /// <summary>Shows the handles where the effect is now, and always at the same size.</summary>
    public void PlaceHandles(FxDesc effect, float viewZoom)
    {
        if (handle is null || origin is null)
            return;
        handle.transform.localScale = new Vector3(HandleSize / viewZoom);
        origin.localScale = new Vector3(OriginSize / viewZoom);
        handle.transform.localPosition = new(effect.GetOffset(animator.gameHeight, animator.isFront) * animator.modelScale, 0);
        origin.localPosition = new(effect.GetHeightOffset(animator.gameHeight) * animator.modelScale, 0);
    }

    private void Move(FxDesc effect, Vector2 way, Action changed)
    {
        Vector2 moved = way / animator.transform.lossyScale / animator.modelScale;
        effect.SetOffset(animator.gameHeight, animator.isFront, effect.GetOffset(animator.gameHeight, animator.isFront) + moved);
        changed();
    }

    private Vector3 ToWorld(Vector2 offset) => new(animator.Model.ToWorld(offset), 0);
}
