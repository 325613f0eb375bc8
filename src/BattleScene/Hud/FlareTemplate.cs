using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleScene.Hud;

/// <summary>A light that accompanies a part of the HUD when it changes. Nothing depends on it.</summary>
internal abstract class FlareTemplate : ViewTemplate<Animator>
{
    protected abstract ClipSet clips { get; }
    protected abstract string picture { get; }
    protected abstract Vector2 size { get; }

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new(GetType().Name, parent, rectangle: true);
        top.rectangle.Stretch();
        Image light = top.transform.AddPicture(picture, size.X, size.Y, "Light");
        light.rectangle.Pin(new(.5f), Vector2.Zero, size);
        top.Add(new Animator { clips = clips });
        return top;
    }
}

/// <summary>The light behind the element counters, when the panel has appeared.</summary>
internal sealed class ResorcesBaseTemplate : FlareTemplate
{
    public override string path => "Prefabs/UI/resorces_base_animation";
    protected override ClipSet clips { get; } = HudClips.Flare("start", .6f, .7f, 1.15f);
    protected override string picture => "hud/turn";
    protected override Vector2 size => new(180, 30);
}

/// <summary>The light behind the order of turns, when the HUD is complete.</summary>
internal sealed class TopAnimationTemplate : FlareTemplate
{
    public override string path => "Prefabs/UI/top_animation";
    protected override ClipSet clips { get; } = HudClips.Flare("start", .7f, .8f, 1.05f);
    protected override string picture => "hud/turn";
    protected override Vector2 size => new(320, 60);
}

/// <summary>The light over the portrait, when another unit replaces it.</summary>
internal sealed class AvatarTransitionTemplate : FlareTemplate
{
    public override string path => "Prefabs/UI/avatar_transition_animation";
    protected override ClipSet clips { get; } = HudClips.Flare("start", .45f, 1.5f, 2.1f);
    protected override string picture => "hud/spell/chosen";
    protected override Vector2 size => new(70, 70);
}

/// <summary>The light behind the avatar of the active unit.</summary>
internal sealed class QueueFireTemplate : FlareTemplate
{
    public override string path => "Prefabs/UI/initiative_queue_fire";
    protected override ClipSet clips => HudClips.QueueFire;
    protected override string picture => "hud/turn/round";
    protected override Vector2 size => new(80, 80);
}
