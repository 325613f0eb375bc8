/*
 * Checks the content in three passes that add faults to one report: pieces of effect templates
 * against the drawn pictures, configured animated effects against the view templates, and effects
 * named by battle commands against the effect book. It ends by reporting the number of known
 * effects.
 */
using Viruzurive.Art.Fields;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;

namespace Viruzurive.BattleView.Effects;

/// <summary>Finds spells that name effects which nobody has made, and effects with pieces that nobody has drawn.</summary>
public sealed class EffectsCheck : IContentCheck
{
    private const string File = "Configs/Commands.json";
    private const string Scenes = "Configs/AnimatedEffectsConfig.json";

    public void Run(ContentReport report)
    {
        HashSet<string> known = [.. EffectBook.All.Select(template => template.id)],
            drawn = [.. FieldPictures.Effects.Select(piece => piece.Name)];
        // One fault is reported per missing piece in a layer, so a piece used by two layers can be
        // reported twice.
        foreach (EffectTemplate template in EffectBook.All)
        foreach (string piece in template.layers.SelectMany(layer => layer.recipe.Pictures).Where(piece => !drawn.Contains(piece)))
            report.Fault("effects", template.id, $"has the piece \"{piece}\", which is not drawn.");
        ViewTemplates views = new(typeof(EffectsCheck).Assembly);
        foreach (AnimatedEffectsConfig.Effect effect in report.Read<AnimatedEffectsConfig>(Scenes)?.effects ?? [])
            if (views.Load(effect.go) is not IViewTemplate<AnimatedEffectDesc>)
                report.Fault(Scenes, effect.name, $"has the template \"{effect.go}\", which does not exist.");
        // Empty effect slots and invalid descriptions are skipped, and a missing list of operation
        // effects counts as empty.
        foreach (Command command in BattleContent.Load(report.Content).commands())
        foreach (
            FxDesc? effect in (FxDesc?[])
                [command.chooseTargetFx, command.casterFx, command.targetFx, command.bulletFx, .. command.operationFxs ?? []]
        )
            if (effect is not null && effect.IsValid() && !known.Contains(effect.id!))
                report.Fault(File, command.id, $"names the effect \"{effect.id}\", which does not exist.");
        report.Count("effects", known.Count);
    }
}
