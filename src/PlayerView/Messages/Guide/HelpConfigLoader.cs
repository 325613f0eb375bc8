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
    public required string localizationId { get; init; }
    public required string icon { get; init; }
    public HelpTextSettings[] texts { get; init; } = [];
}

/// <summary>A question and its answer.</summary>
public sealed record HelpTextSettings
{
    public required string headerId { get; init; }
    public required string contentId { get; init; }
}

public sealed class HelpConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<HelpParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(HelpParametersConfig parameters) => new HelpConfig(parameters.sections);

    protected override IEnumerable<string> ListTextKeys(HelpParametersConfig parameters) =>
        parameters.sections.SelectMany(section => (IEnumerable<string>)[section.localizationId, .. section.texts.SelectMany(text => (string[])[text.headerId, text.contentId])]);

    private sealed class HelpConfig(IReadOnlyList<HelpSectionSettings> sections) : BaseConfig(remoteConfigLoader: null), IHelpConfig
    {
        public IReadOnlyList<HelpSectionSettings> sections { get; } = sections;
    }
}
