using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Tweens;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

/// <summary>
/// The portrait that follows the pointer while a hero is dragged. There is only one, so touching another hero meanwhile has no effect.
/// </summary>
public sealed class PulledPortrait : ComponentUnderProfiler
{
    private const float LeastWay = .25f; // of a portrait; less was no pull
    private const float FlightSeconds = .5f;

    private ImageMiniAvatarView? target;
    private Vector3 start;

    public bool isBusy => target is not null;

    /// <summary>Whether the hero was moved far enough to count as dragged.</summary>
    public bool isPulled =>
        target is not null && Vector3.Distance(start, transform.position) > target.size * target.transform.lossyScale.X * LeastWay;

    private UserHeroAvatar copy => Get<UserHeroAvatar>();

    public bool Holds(ImageMiniAvatarView portrait) => portrait == target;

    public void Begin(ImageMiniAvatarView portrait, Vector2 delta)
    {
        target = portrait;
        copy.CloneAvatarFrom(portrait);
        copy.Show();
        start = new(portrait.sceneObject.rectangle.worldMiddle, 0);
        transform.position = start + new Vector3(delta, 0);
        portrait.Fade(.3f);
    }

    public void Move(Vector2 delta) => transform.position += new Vector3(delta, 0);

    public void SendBack(Action arrived) =>
        world
            .tweens.To(() => transform.position, to => transform.position = to, start, FlightSeconds)
            .Ease(Easing.OutCubic)
            .For(this)
            .Then(arrived);

    /// <summary>Ends the drag and leaves the hero where he was.</summary>
    public void Drop()
    {
        if (target is null)
            return;
        world.tweens.Kill(this);
        target.Fade(1);
        target = null;
        copy.Clear();
        copy.Hide();
    }
}
