/*
 * Holds one written talk, which ScenarioSpeechProvider.FindDialog picks by comparing its id
 * exactly.
 */
using Viruzurive.Common.Content;

namespace Viruzurive.Core.Talks;

public sealed record ScenarioSpeechDialog
{
    [OwnId<Kind.Talk>]
    public required string id { get; init; }
    public IReadOnlyList<ScenarioSpeechPhrase> dialog { get; init; } = [];
}
