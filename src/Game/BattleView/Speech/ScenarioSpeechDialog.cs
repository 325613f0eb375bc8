/*
 * Pairs a talk's id with its phrases, an empty list unless given.
 */
namespace Viruzurive.Game.BattleView.Speech;

public sealed record ScenarioSpeechDialog
{
    public required string id { get; init; }
    public IReadOnlyList<ScenarioSpeechPhrase> dialog { get; init; } = [];
}
