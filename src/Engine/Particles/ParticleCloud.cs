/*
 * Simulates one emitter's particles from a recipe, in an array whose first Count entries are the
 * living. Advance ages and moves these, then emits the burst and the steady flow as the clock
 * allows. Aging comes first, so new particles stay at age 0 until the next call.
 */
using Viruzurive.Common.Chance;

namespace Viruzurive.Engine.Particles;

/// <summary>The particles of one emitter: where they are and how old. Draws no picture.</summary>
internal sealed class ParticleCloud(ParticleRecipe recipe, RandomGenerator chance)
{
    private const int Most = 512;

    private Particle[] particles = new Particle[Math.Clamp(recipe.Burst + (int)(recipe.PerSecond * recipe.Life.Most) + 1, 4, Most)];
    /// <summary>
    /// Below zero while the delay lasts; Advance emits nothing until then.
    /// </summary>
    private float elapsed = -recipe.Delay;
    private float owed;
    private bool burst;

    public int Count { get; private set; }
    /// <summary>
    /// Good only until the next Advance, which reorders the array and may replace it.
    /// </summary>
    public ReadOnlySpan<Particle> Living => particles.AsSpan(0, Count);
    public bool Emits { get; set; } = true;

    /// <summary>Whether no particle is left and none will come.</summary>
    public bool IsOver => Count == 0 && (!Emits || !recipe.Loops && elapsed >= recipe.Seconds);

    public void Advance(float seconds)
    {
        Age(seconds);
        elapsed += seconds;
        if (elapsed < 0 || !Emits)
            return;
        if (!burst)
        {
            burst = true;
            Emit(recipe.Burst);
        }
        if (recipe.Loops || elapsed <= recipe.Seconds)
        {
            // The fraction is carried over: 30 per second at 1/60 s owes 0.5 a call, so every
            // second call emits one.
            owed += recipe.PerSecond * seconds;
            Emit((int)owed);
            owed -= (int)owed;
        }
        // A length of 0 would turn the remainder into NaN.
        if (recipe.Loops && elapsed >= recipe.Seconds && recipe.Seconds > 0)
        {
            elapsed %= recipe.Seconds;
            burst = false;
        }
    }

    private void Age(float seconds)
    {
        float kept = MathF.Max(0, 1 - recipe.Drag * seconds);
        for (int i = 0; i < Count; i++)
        {
            ref Particle particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                // The last living particle fills the gap, and i steps back so that it is aged too.
                particles[i--] = particles[--Count];
                continue;
            }
            particle.Speed = particle.Speed * kept + recipe.Gravity * seconds;
            particle.At += particle.Speed * seconds;
            particle.Turn += particle.Spin * seconds;
        }
    }

    private void Emit(int more)
    {
        // What exceeds the cap is dropped, not owed.
        for (; more > 0 && Count < Most; more--)
        {
            if (Count == particles.Length)
                Array.Resize(ref particles, Math.Min(Most, Count * 2));
            float direction = Radians(recipe.Direction.Draw(chance)),
                speed = recipe.Speed.Draw(chance);
            // The root spreads particles evenly over the area: a draw of 0.25 gives half the
            // radius, which encloses a quarter of it.
            float around = chance.Get(0, MathF.Tau),
                reach = MathF.Sqrt(chance.Get(0f, 1f));
            particles[Count++] = new()
            {
                At = new Vector2(MathF.Cos(around), MathF.Sin(around)) * reach * recipe.Area,
                Speed = new Vector2(MathF.Cos(direction), MathF.Sin(direction)) * speed,
                Life = recipe.Life.Draw(chance),
                Size = recipe.Size.Draw(chance),
                Turn = recipe.Turn.Draw(chance),
                Spin = recipe.Spin.Draw(chance),
                Picture = chance.Get(0, recipe.Pictures.Length),
            };
        }
    }

    private static float Radians(float degrees) => degrees * (MathF.PI / 180);
}
