/*
 * Turns the help's configuration into an IHelpConfig, which GameGuide reads to fill its window.
 * HelpConfigLoader takes the records from its base class, wraps the sections in a HelpConfig and
 * lists the text keys in them. The records form a tree: sections hold texts and items, and items
 * hold texts of their own.
 */
namespace Viruzurive.PlayerView.Messages.Guide;

public interface IHelpConfig : IConfig
{
    IReadOnlyList<HelpSectionSettings> sections { get; }
}

public sealed record HelpParametersConfig
{
    public HelpSectionSettings[] sections { get; init; } = [];
}

public sealed record HelpSectionSettings
{
    public string id { get; init; } = "";
    public required string localizationId { get; init; }
    public string icon { get; init; } = "";
    public HelpSectionColor color { get; init; }

    /// <summary>The texts that are shown when the section itself is chosen.</summary>
    public HelpTextSettings[] texts { get; init; } = [];
    public HelpSectionSubItemSettings[] items { get; init; } = [];
}

/// <summary>A line that a section folds out.</summary>
public sealed record HelpSectionSubItemSettings
{
    public string id { get; init; } = "";
    public required string localizationId { get; init; }
    public HelpTextSettings[] texts { get; init; } = [];
}

/// <summary>A question and its answer, piece by piece.</summary>
public sealed record HelpTextSettings
{
    public required string headerId { get; init; }
    public string[] content { get; init; } = [];
}

/// <summary>
/// A section that names no color gets Blue, the value 0. Yellow has no case of its own in TintOf
/// and takes the default one.
/// </summary>
public enum HelpSectionColor
{
    Blue,
    Green,
    Orange,
    Pink,
    Violet,
    Yellow,
}

public sealed class HelpConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<HelpParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(HelpParametersConfig parameters) => new HelpConfig(parameters.sections);

    /// <summary>
    /// A new field with a text key has to be added here too. A section with one text of two pieces
    /// and one item with one text of one piece gives 1 + 1 + 3 + 2 = 7 keys.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(HelpParametersConfig parameters) =>
        parameters.sections.SelectMany(static section =>
            (IEnumerable<string>)
                [
                    section.localizationId,
                    .. section.items.Select(static item => item.localizationId),
                    .. section
                        .texts.Concat(section.items.SelectMany(static item => item.texts))
                        .SelectMany(static text => (string[])[text.headerId, .. text.content]),
                ]
        );

    private sealed class HelpConfig(IReadOnlyList<HelpSectionSettings> sections) : BaseConfig(remoteConfigLoader: null), IHelpConfig
    {
        public IReadOnlyList<HelpSectionSettings> sections { get; } = sections;
    }
}
