/*
 * Builds the object tree that animated decals share: a top object with the animator and behavior,
 * and the picture on a child, so that clips can move it without touching the placement that Init
 * gives the top. Subclasses supply the clips and may replace the behavior, add parts and bind clip
 * calls.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Decals.Templates;

/// <summary>A decal whose picture moves in its clips as "image". At first it rests.</summary>
/// <param name="name">The name of the decal's picture.</param>
internal abstract class DecalTemplate(string name) : ViewTemplate<GroundDecalView>
{
    protected const string Image = "image",
        Rest = "rest",
        Start = "start";

    public sealed override string path => "Prefabs/Decals/" + name;

    protected abstract ClipSet clips { get; }

    protected sealed override SceneObject Build(Transform? parent)
    {
        SceneObject top = new(name, parent);
        SpriteRenderer image = Add(top, Image, name);
        AddMore(top);
        Animator animator = top.Add<Animator>();
        animator.clips = clips;
        // Picture and animator are handed over before Init, which searches for them only while
        // they are null.
        SimpleDecalBehavior behavior = MakeBehavior();
        (behavior._image, behavior._animator) = (image, animator);
        top.Add(behavior);
        Bind(animator, behavior);
        return top;
    }

    protected virtual SimpleDecalBehavior MakeBehavior() => new();

    /// <summary>Adds the effects around the picture.</summary>
    protected virtual void AddMore(SceneObject top) { }

    /// <summary>
    /// Connects calls made by clips to the behavior; it runs last, when both are on the object.
    /// </summary>
    protected virtual void Bind(Animator animator, SimpleDecalBehavior behavior) { }

    protected static SpriteRenderer Add(SceneObject top, string part, string picture)
    {
        SpriteRenderer renderer = new SceneObject(part, top.transform).Add<SpriteRenderer>();
        renderer.sprite = GameService.ResourceManager.pictures.Get(picture);
        return renderer;
    }
}
