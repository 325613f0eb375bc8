namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>The tables of records: the tower has one, and each arena event one of its own id.</summary>
public static class RecordsTables
{
    public const string Tower = "tower";

    /// <summary>The arena's modes. Each of their events has a table.</summary>
    public static readonly string[] ArenaModes = ["Survival", "OneVsOne", "Colliseum"];
}
