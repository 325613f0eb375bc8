namespace Viruzurive.Common.Chance;

/// <summary>A moment of a random sequence, small enough to be kept with every choice of a battle.</summary>
public sealed record RandomState(int Next, int Lag, IReadOnlyList<int> Elements)
{
    public bool Equals(RandomState? other) =>
        other is not null && Next == other.Next && Lag == other.Lag && Elements.SequenceEqual(other.Elements);

    public override int GetHashCode() => HashCode.Combine(Next, Lag, Elements[1]);
}
