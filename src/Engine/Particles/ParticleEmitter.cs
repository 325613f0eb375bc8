using Viruzurive.Common.Chance;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Engine.Particles;

/// <summary>
/// Throws out particles and draws them. Its own size and mirroring are those of the objects above it. An effect that doesn't loop destroys
/// its object when nothing of it lives any more; a loop that is stopped goes after two seconds.
/// </summary>
public sealed class ParticleEmitter : Renderer
{
    private const float StoppedSeconds = 2;
    private const float GroundSlant = .65f; // a cell is 286 wide and 186 high
    private const float Reach = 2.5f;

    private ParticleCloud? cloud;
    private ParticleRecipe? thrown;
    private Sprite[] sprites = [];
    private float stoppedFor;
    private float largest;

    public float simulationSpeed { get; set; } = 1;
    public bool destroysItself { get; set; } = true;
    public bool isAlive => cloud is { IsOver: false };
    public ParticleRecipe? recipe => thrown;

    /// <summary>Colours that replace those of the recipe.</summary>
    public IReadOnlyList<Vector4>? coloursOverLife { get; set; }

    public bool emits
    {
        get => cloud is { Emits: true };
        set
        {
            if (cloud is not null)
                cloud.Emits = value;
        }
    }

    /// <summary>
    /// The area that the particles may reach. It is wide enough for the fastest one: a stray spark is better drawn than missed.
    /// </summary>
    public override Rectangle bounds
    {
        get
        {
            if (thrown is null)
                return default;
            Vector2 scale = Vector2.Abs(transform.lossyScale),
                at = new(transform.position.X, transform.position.Y);
            float far =
                thrown.Speed.Most * thrown.Life.Most
                + thrown.Gravity.Length() * thrown.Life.Most * thrown.Life.Most / 2
                + largest * thrown.Size.Most * Reach;
            return Rectangle.Between(at, at).Grown((far + thrown.Area.Length()) * MathF.Max(scale.X, scale.Y));
        }
    }

    public void Play(ParticleRecipe what, Func<string, Sprite> find, RandomGenerator? chance = null)
    {
        thrown = what;
        sprites = [.. what.Pictures.Select(find)];
        largest = sprites.Max(sprite => sprite.bounds.Size.Length());
        cloud = new(what, chance ?? SharedRandomGenerator.self);
        stoppedFor = 0;
    }

    /// <summary>Stops throwing out particles; those that live fly on.</summary>
    public void Stop() => emits = false;

    protected override void Frame()
    {
        if (cloud is null)
            return;
        cloud.Advance(world.time.delta * simulationSpeed);
        if (!cloud.Emits)
            stoppedFor += world.time.delta;
        if (!destroysItself)
            return;
        bool isOver = thrown!.Loops ? stoppedFor >= StoppedSeconds : cloud.IsOver;
        if (isOver)
            sceneObject.Destroy();
    }

    protected internal override void Draw(WorldPainter painter)
    {
        if (cloud is null)
            return;
        Matrix3x2 place = transform.localToWorld;
        Look plain = look;
        foreach (ref readonly Particle particle in cloud.Living)
            Draw(painter, particle, place, plain);
    }

    private void Draw(WorldPainter painter, in Particle particle, in Matrix3x2 place, in Look plain)
    {
        float share = particle.Age / particle.Life,
            size = particle.Size * Grown(share);
        Sprite sprite = sprites[particle.Picture];
        Rectangle area = new(sprite.bounds.Lower * size, sprite.bounds.Size * size);
        Look seen = plain with { Tint = plain.Tint.Times(Colour(share)), IsLight = thrown!.Glows };

        Matrix3x2 own =
            thrown.Billboard == Billboard.Vertical ? Matrix3x2.Identity : Matrix3x2.CreateRotation(particle.Turn * (MathF.PI / 180));
        if (thrown.Billboard == Billboard.Horizontal)
            own *= Matrix3x2.CreateScale(1, GroundSlant);
        if (thrown.Trail > 0 && particle.Speed != Vector2.Zero)
        {
            // The particle is drawn out along the way that it came.
            own = Matrix3x2.CreateRotation(MathF.Atan2(particle.Speed.Y, particle.Speed.X));
            float way = particle.Speed.Length() * MathF.Min(thrown.Trail, particle.Age);
            area = new(area.Lower - new Vector2(way, 0), area.Size + new Vector2(way, 0));
        }
        own.Translation = particle.At;
        painter.Draw(sprite, area, own * place, seen);
    }

    private float Grown(float share)
    {
        Vector3 growth = thrown!.Growth;
        return share < .5f ? float.Lerp(growth.X, growth.Y, share * 2) : float.Lerp(growth.Y, growth.Z, share * 2 - 1);
    }

    private Tint Colour(float share)
    {
        IReadOnlyList<Vector4> colours = coloursOverLife ?? thrown!.Colours;
        if (colours.Count == 1)
            return colours[0];
        float at = share * (colours.Count - 1);
        int first = Math.Min((int)at, colours.Count - 2);
        return Vector4.Lerp(colours[first], colours[first + 1], at - first);
    }
}
