namespace Viruzurive.Battle.Ai;

/// <summary>Builds the behaviour of computer-led units from the game's data.</summary>
public interface IAiSchemes
{
    IAiNode? CreateScheme(string id, string variant);
}
