namespace Viruzurive.Game.BattleView.Speech;

/// <summary>All talks that are written for certain battles.</summary>
public sealed record ScenarioSpeechConfig
{
    public IReadOnlyList<ScenarioSpeechDialog> dialogs { get; init; } = [];
}
