using Viruzurive.Common.Chance;

namespace Viruzurive.Engine.Particles;

/// <summary>A value that is drawn anew for each particle.</summary>
public readonly record struct Span(float Least, float Most)
{
    public static implicit operator Span(float always) => new(always, always);

    public static implicit operator Span((float Least, float Most) both) => new(both.Least, both.Most);

    internal float Draw(RandomGenerator chance) => Least == Most ? Least : chance.Get(Least, Most);
}
