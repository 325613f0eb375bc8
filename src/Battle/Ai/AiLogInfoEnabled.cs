/*
 * Writes the log into the inherited builder, which AiTurn.Step empties through StartStringBuilder
 * before a node acts, so the text covers one step.
 */
namespace Viruzurive.Battle.Ai;

public sealed class AiLogInfoEnabled : AiLogInfo
{
    public override bool enabled => true;

    public override string StringList(IEnumerable<string> texts) => string.Join(", ", texts);

    public override void StartStringBuilder() => sb.Clear();

    public override void AppendLine() => sb.Append('\n');

    public override void AppendLine(string text) => sb.Append(text).Append('\n');

    public override void Append(string text) => sb.Append(text);
}
