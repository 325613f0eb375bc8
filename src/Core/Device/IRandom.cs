namespace Viruzurive.Core.Device;

/// <summary>Chance for looks and sounds. A battle has a source of its own.</summary>
public interface IRandom<T> where T : struct
{
    T Range(T min, T max);
}
