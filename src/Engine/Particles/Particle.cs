/*
 * Carries one particle's state, which ParticleCloud changes in place within its array.
 */
namespace Viruzurive.Engine.Particles;

internal struct Particle
{
    public Vector2 At;
    public Vector2 Speed;
    public float Age;
    public float Life;
    public float Size;
    public float Turn;
    public float Spin;
    public int Picture;
}
