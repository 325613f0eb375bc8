/*
 * Plays a tutorial hand that glides over and over from a hero to the first empty place of the
 * attack team. Prepare picks both ends and starts the movement, and Stop ends it and forgets the
 * ends. When the shown hero comes into use or the shown place is filled, RestartHandAnimation runs
 * both again, so the hand moves on to the next pair.
 */
using Viruzurive.Engine.Tweens;
using Viruzurive.PlayerView.Heroes.Portraits;
using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

/// <summary>A hand that pulls the next free hero to the next empty place.</summary>
public sealed class PickTeamAnimationHint : TutorialHint
{
    private const float WaySeconds = 1.5f;

    private UserHeroAvatar? startPoint,
        endPoint;

    public required Image hand { get; init; }
    public required Transform heroesParent { get; init; }
    public required UserHeroAvatar[] attackTeamPlaces { get; init; }

    protected override void StartActions() => Prepare();

    protected override void StopActions() => Stop();

    private void Prepare()
    {
        endPoint = Array.Find(attackTeamPlaces, static place => place.empty);
        if (heroesParent.sceneObject.FindAll<MercenaryHeroAvatar>().FirstOrDefault() is { } mercenaryHero)
        {
            if (endPoint is not null)
                Animate(mercenaryHero.transform, endPoint.transform);
            return;
        }
        // Sorting by sibling index makes the hand follow the order of the heroes under their
        // parent, whatever order FindAll gives.
        startPoint = heroesParent
            .sceneObject.FindAll<UserHeroAvatar>()
            .OrderBy(static hero => hero.transform.siblingIndex)
            .FirstOrDefault(static hero => !hero.inUse);
        hand.sceneObject.active = startPoint is not null && endPoint is not null;
        if (startPoint is null || endPoint is null)
            return;
        startPoint.OnAvatarInUse += RestartHandAnimation;
        endPoint.OnAvatarFilled += RestartHandAnimation;
        Animate(startPoint.transform, endPoint.transform);
    }

    private void Animate(Transform from, Transform to)
    {
        float way = 0;
        world
            .tweens.To(
                () => way,
                value =>
                {
                    way = value;
                    // Both positions are read anew at each step, so the hand follows ends that
                    // move, as in a scrolled list. A way of .5 puts it halfway between them.
                    hand.transform.position = Vector3.Lerp(from.position, to.position, way);
                },
                1,
                WaySeconds
            )
            .Loops(Tween.Endless)
            .For(hand);
    }

    private void RestartHandAnimation()
    {
        Stop();
        Prepare();
    }

    private void Stop()
    {
        if (startPoint is not null)
            startPoint.OnAvatarInUse -= RestartHandAnimation;
        // Both handlers have to go before the fields are cleared, because the fields hold the only
        // references to the avatars. Removing a handler that was never added does nothing.
        if (endPoint is not null)
            endPoint.OnAvatarFilled -= RestartHandAnimation;
        (startPoint, endPoint) = (null, null);
        world.tweens.Kill(hand);
    }
}
