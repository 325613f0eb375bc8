namespace Viruzurive.Engine.Figures;

/// <summary>Hair and cloth lag behind what they hang from, and swing out when it stops.</summary>
internal struct Sway
{
    private const float Stiffness = 130,
        Damping = 8,
        Lag = .022f,
        Most = 32,
        LongestStep = .02f;

    private float speed;

    /// <summary>How many degrees hair or cloth hangs beside the figure's pose.</summary>
    public float Angle { get; private set; }

    /// <param name="pace">How fast the joint moves from which it hangs.</param>
    public void Update(float pace, float seconds)
    {
        float goal = Math.Clamp(pace * Lag, -Most, Most);
        for (float left = Math.Min(seconds, .1f); left > 0; left -= LongestStep)
        {
            float step = Math.Min(left, LongestStep);
            speed += ((goal - Angle) * Stiffness - speed * Damping) * step;
            Angle = Math.Clamp(Angle + speed * step, -Most, Most);
        }
    }
}
