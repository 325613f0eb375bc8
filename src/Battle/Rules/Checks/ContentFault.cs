namespace Viruzurive.Battle.Rules.Checks;

/// <summary>Something in the game's data that would spoil a battle.</summary>
public readonly record struct ContentFault(string file, string path, string reason)
{
    public override string ToString() => $"{file}: {path}: {reason}";
}
