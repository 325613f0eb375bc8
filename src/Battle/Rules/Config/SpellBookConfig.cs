namespace Viruzurive.Battle.Rules.Config;

public sealed record SpellBookConfig
{
    public required IReadOnlyList<Upgrade> upgrades { get; init; }

    public sealed record Upgrade
    {
        public required string spellId { get; init; }
        public string required { get; init; } = "";
        public IReadOnlyList<Record> levels { get; init; } = [];
    }

    public sealed record Record
    {
        public required int level { get; init; }
        public int value { get; init; }
        public string cost { get; init; } = "";
    }
}
