/*
 * Continues a talk by one line, or returns null to end it. ShowLines calls CalcNextSequenceItem
 * when a bubble has closed; AddAnswers then collects what each living unit but the last speaker
 * could say, grouped by tag, and AddKind enters the weights. One draw picks a tag or silence, a
 * second picks a line of that tag and with it the speaker.
 */
using System.Globalization;
using System.Text;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;

namespace Viruzurive.BattleScene.Speech;

/// <summary>Chooses the answer to a remark: first its kind is drawn, then who gives it.</summary>
public sealed partial class RandomSpeechManager
{
    /// <summary>The kind that stands for no answer at all.</summary>
    public const string Silence = "silence";

    /// <param name="used">The lines that have already been said in this conversation.</param>
    private SequenceItem? CalcNextSequenceItem(SequenceItem previous, HashSet<string> used)
    {
        int next = previous.number + 1;
        // Lines are numbered from 0: with a length of 3, numbers 0 to 2 are spoken and number 3 is
        // refused.
        if (next >= randomSpeechChainLength)
        {
            Log.Info($"RandomSpeech {next} Max ({randomSpeechChainLength}) reached");
            return null;
        }
        if (probabilities.FirstOrDefault(table => table.id == previous.item.tag) is not { } answers)
            return null;

        RelativeProbability<string?> kinds = new(SharedRandomGenerator.self);
        Dictionary<string, List<SequenceItem>> lines = new(StringComparer.Ordinal);
        StringBuilder weights = new("[");
        foreach (Unit unit in SceneManager.Running.match.aliveUnits)
            if (unit != previous.owner)
                AddAnswers(unit);
        int silence = answers.tags.FirstOrDefault(answer => answer.tag == Silence)?.probability ?? 0;
        AddKind(null, silence);
        weights.Append(']');

        if (kinds.Get().data is not { } kind)
        {
            Log.Info($"RandomSpeech {next} SILENCE {weights}: source tag [{previous.item.tag}]");
            return null;
        }
        RelativeProbability<SequenceItem> speakers = new(SharedRandomGenerator.self);
        // Here each line is weighed by itself, so a unit with several lines of this kind has
        // several entries in the draw.
        foreach (SequenceItem line in lines[kind])
            speakers.Add(line, Math.Max(0, line.item.probability));
        if (speakers.Get().data is not { } answer)
            return null;
        used.Add(answer.item.locId);
        Log.Info($"RandomSpeech {next} ({answer.item.tag}) {weights}: source tag [{previous.item.tag}]");
        return answer;

        void AddAnswers(Unit unit)
        {
            if (FindTemplate(unit) is not { } template)
                return;
            foreach (RandomSpeechTemplateItem item in template.items)
            {
                // Lines with a trigger belong to events, and a used line is not repeated, even by
                // another unit with the same template.
                if (used.Contains(item.locId) || !string.IsNullOrEmpty(item.trigger))
                    continue;
                if (answers.tags.FirstOrDefault(answer => answer.tag == item.tag) is not { probability: > 0 } fitting)
                    continue;
                if (!lines.TryGetValue(item.tag, out List<SequenceItem>? alike))
                {
                    lines.Add(item.tag, alike = []);
                    // A tag is weighed once, at its first usable line, so more lines or speakers
                    // do not make an answer likelier. Three lines tagged joke at 30 against
                    // silence at 70 give [ joke:30 silence:70].
                    AddKind(item.tag, fitting.probability);
                }
                alike.Add(new(unit, template, item, next));
            }
        }

        void AddKind(string? kind, int weight)
        {
            kinds.Add(kind, weight);
            weights.Append(CultureInfo.InvariantCulture, $" {kind ?? Silence}:{weight}");
        }
    }
}
