using Viruzurive.Common.Chance;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleView.Cameras;

/// <summary>Shakes the object that it sits on. It restores nothing: whoever leads the camera puts it back in every frame.</summary>
public sealed class CameraShaker : ComponentUnderProfiler
{
    private Routine? shaking;

    public void Shake(float duration, float magnitude)
    {
        StopShaking();
        shaking = StartRoutine(Shaking(duration, magnitude));
    }

    public void StopShaking() => StopRoutine(shaking);

    // At full strength for three quarters of the time, then it dies away.
    private IEnumerator Shaking(float duration, float magnitude)
    {
        for (float elapsed = world.time.delta; elapsed < duration; elapsed += world.time.delta)
        {
            float strength = magnitude * Math.Clamp(1 - (elapsed / duration * 4 - 3), 0, 1);
            transform.position += new Vector3(Between(strength), Between(strength), 0);
            yield return null;
        }
    }

    private static float Between(float most) => SharedRandomGenerator.self.Get(-most, most);
}
