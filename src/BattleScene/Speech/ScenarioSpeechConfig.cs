using Viruzurive.Core.Talks;

namespace Viruzurive.BattleScene.Speech;

/// <summary>All talks that are written for certain battles.</summary>
public sealed record ScenarioSpeechConfig
{
    public IReadOnlyList<ScenarioSpeechDialog> dialogs { get; init; } = [];
}
