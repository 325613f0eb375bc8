/*
 * Describes how an effect looks, moves and is placed, with separate values for the front and the
 * back view. The getters turn the stored numbers into those used on the field, and SetOffset goes
 * the other way for the editor. Validate replaces a playback speed of 0, and Compare matches two
 * effects by their values.
 */
using System.Numerics;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Config;

/// <summary>One visual effect of a spell. The effect editor changes it in place.</summary>
public sealed class FxDesc : ObjectUnderProfiler
{
    /// <summary>
    /// Offsets and scales are stored 40 times as large as they are used: the default scale of 100
    /// gives 2.5.
    /// </summary>
    private const float UnitsPerScreen = 40;
    private const float TiltOf3D = -45;
    private const float SpeedWhenUnset = 1000;

    /// <summary>The effect's template; empty for none.</summary>
    public string? id = "";
    public FxEffectType type;
    public float delay;
    public float scale = 100;
    public bool playTargetAnimation;
    public bool destroyAfterTime;
    public float lifeTime = 1;
    public bool is3D;
    public bool need3DCorrection;
    public bool drawUnderCharacter;
    public bool drawOverCharacter;
    public float height;
    public Vector2 offsetFront;
    public Vector2 offsetBack;
    public float angleFront;
    public float angleBack;
    public float startAngleFront;
    public float startAngleBack;
    public float playbackSpeed = 1;
    public float moveSpeed;
    public bool flipAllowed = true;
    public bool rotationFlip;
    public bool flips;
    public bool xFlipFront;
    public bool yFlipFront;
    public bool xFlipBack;
    public bool yFlipBack;

    /// <summary>
    /// Tells a real effect from the blank ones that CommandManager puts in place of missing
    /// effects, whose id is empty.
    /// </summary>
    public bool IsValid() => !string.IsNullOrEmpty(id);

    public void Validate()
    {
        // Only a 0 that was set explicitly gets here, since a new effect starts with 1.
        if (playbackSpeed == 0)
            playbackSpeed = SpeedWhenUnset;
    }

    /// <summary>
    /// A shallow copy is enough: the fields are plain values, apart from the id, and strings can't
    /// change.
    /// </summary>
    public FxDesc Clone() => (FxDesc)MemberwiseClone();

    /// <summary>
    /// The back angle is negated: an angleBack of 30 turns the effect by -30.
    /// </summary>
    public Vector3 GetOrientation(bool front, bool flipX) => new(is3D ? TiltOf3D : 0, 0, front ? angleFront : -angleBack);

    public float GetStartAngle(bool front, bool flipX) => front == flipX ? startAngleFront : startAngleBack;

    public Vector2 GetHeightOffset(float screenHeight) => new(0, height * screenHeight);

    public float GetFxScale() => scale / UnitsPerScreen;

    /// <summary>
    /// With a stored offset of (80, 40), a height of 0.5 and a screenHeight of 2, this gives (2, 1)
    /// + (0, 1) = (2, 2).
    /// </summary>
    public Vector2 GetOffset(float screenHeight, bool front) =>
        (front ? offsetFront : offsetBack) / UnitsPerScreen + GetHeightOffset(screenHeight);

    public void SetOffset(float screenHeight, bool front, Vector2 pos)
    {
        // Undoes GetOffset, so the height comes off before the scaling: (2, 2) becomes (2, 1) and
        // is stored as (80, 40). Both need the same screenHeight, or the offset shifts.
        Vector2 stored = (pos - GetHeightOffset(screenHeight)) * UnitsPerScreen;
        if (front)
            offsetFront = stored;
        else
            offsetBack = stored;
    }

    /// <summary>Whether this effect and another one look alike in the effect editor.</summary>
    public bool Compare(FxDesc? d)
    {
        if (d is null)
            return false;
        return CompareStrings(id, d.id)
            && type == d.type
            && playTargetAnimation == d.playTargetAnimation
            && is3D == d.is3D
            && need3DCorrection == d.need3DCorrection
            && flipAllowed == d.flipAllowed
            && rotationFlip == d.rotationFlip
            && drawUnderCharacter == d.drawUnderCharacter
            && delay.IsEqual(d.delay)
            && scale.IsEqual(d.scale)
            && height.IsEqual(d.height)
            && Same(offsetFront, d.offsetFront)
            && Same(offsetBack, d.offsetBack)
            && angleFront.IsEqual(d.angleFront)
            && angleBack.IsEqual(d.angleBack)
            && startAngleFront.IsEqual(d.startAngleFront)
            && startAngleBack.IsEqual(d.startAngleBack)
            && playbackSpeed.IsEqual(d.playbackSpeed)
            && moveSpeed.IsEqual(d.moveSpeed);

        static bool Same(Vector2 a, Vector2 b) => a.X.IsEqual(b.X) && a.Y.IsEqual(b.Y);
    }

    /// <summary>
    /// Null and empty count as equal, since both mean "none"; other strings must match exactly,
    /// including case.
    /// </summary>
    public static bool CompareStrings(string? a, string? b) => string.IsNullOrEmpty(a) ? string.IsNullOrEmpty(b) : a == b;
}
