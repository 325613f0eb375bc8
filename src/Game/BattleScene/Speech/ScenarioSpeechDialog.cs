/*
 * Joins an id to its phrases, none unless they are given.
 */
namespace Viruzurive.Game.BattleScene.Speech;

public sealed record ScenarioSpeechDialog
{
    public required string id { get; init; }
    public IReadOnlyList<ScenarioSpeechPhrase> dialog { get; init; } = [];
}
