using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Common.Chance;

namespace Viruzurive.BattleView.Decals;

/// <summary>Plays one clip now and then: when the battlefield's manager chooses it, or by itself.</summary>
public class SimpleDecalBehavior : GroundAnimatedDecalView
{
    private const string Start = "start";

    private Vector3 _originalScale = Vector3.One;

    public bool flip { get; init; }
    public string group { get; init; } = "";

    /// <summary>The name of the clip to play; "start" when empty.</summary>
    public string stateName { get; init; } = "";

    /// <summary>Whether the clip begins with the battle and never ends.</summary>
    public bool forceLoop { get; init; }

    /// <summary>Whether the decal decides by itself when to play.</summary>
    public bool overridePlay { get; init; }

    /// <summary>The shortest time before the decal plays again by itself, in seconds.</summary>
    public float minDelay { get; init; }
    public float maxDelay { get; init; }
    public float speed { get; init; } = 1;
    public Vector2 offset { get; init; }

    /// <summary>Whether the battlefield's manager decides when the decal plays.</summary>
    public virtual bool isManaged => !forceLoop && !overridePlay;
    public virtual bool isCooldown => _cooldownTs > world.time.now;

    protected double _cooldownTs { get; set; }

    public override void Init(GroundCellView cellView, GroundDecal decal)
    {
        base.Init(cellView, decal);
        SetOrientation();
        if (overridePlay)
            StartRoutine(DoAnimationCycle());
        else if (forceLoop)
            PlayState();
    }

    /// <param name="cooldown">The seconds for which the decal rests afterwards.</param>
    public virtual void Play(float cooldown)
    {
        _animator.speed = speed;
        PlayState();
        _cooldownTs = world.time.now + cooldown + _animator.stateLength;
    }

    public void SetOrientation()
    {
        _originalScale = flip ? new(-1, 1, 1) : Vector3.One;
        transform.localScale = _originalScale * GroundCellView.PictureScale;
        transform.localPosition = initialDecalOffset + new Vector3(offset, 0);
    }

    private void PlayState() => _animator.Play(stateName.Length > 0 ? stateName : Start);

    private IEnumerator DoAnimationCycle()
    {
        while (true)
        {
            yield return Wait.Seconds(SharedRandomGenerator.self.Get(minDelay, maxDelay));
            SetOrientation();
            _animator.speed = speed;
            PlayState();
            if (_animator.stateLoops)
                yield break;
            yield return Wait.Seconds(_animator.stateLength);
        }
    }
}
