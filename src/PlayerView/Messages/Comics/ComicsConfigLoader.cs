namespace Viruzurive.PlayerView.Messages.Comics;

public interface IComicsConfig : IConfig
{
    int totalStories { get; }
    ComicsStoryParameters? GetStory(int index);
    ComicsParametersConfig GetCommonConfig();
}

/// <summary>All stories, in the order in which they are listed.</summary>
public sealed record ComicsParametersConfig
{
    /// <summary>The seconds that a page has to be shown before a click goes on.</summary>
    public required float secondsToSkip { get; init; }
    public required float secondsOfAppearingBlackout { get; init; }
    public required float secondsOfHidingBlackout { get; init; }
    public ComicsTextHiding textHidingType { get; init; }
    public required ComicsStoryParameters[] stories { get; init; }
}

public sealed record ComicsStoryParameters
{
    public required string id { get; init; }
    public required string nameId { get; init; }

    /// <summary>
    /// The chapter, counted from 1, whose first entry starts the story. A story for the chapter after the last one is told after the last
    /// victory.
    /// </summary>
    public int chapter { get; init; }

    /// <summary>Whether the story is told without music.</summary>
    public bool isQuiet { get; init; }
    public required ComicsPageParameters[] pages { get; init; }
}

public sealed record ComicsPageParameters
{
    /// <summary>The seconds after which the next page follows by itself.</summary>
    public required float duration { get; init; }

    /// <summary>The key of the page's words; none for a page without words.</summary>
    public string? textId { get; init; }
    public required string spritePath { get; init; }

    /// <summary>The sound that plays once when the page appears.</summary>
    public string? sound { get; init; }
    public ComicsHidingAnimation hidingAnimation { get; init; }

    /// <summary>How the picture moves; none for a still picture.</summary>
    public ComicsTransformAnimationParameters? transformAnimation { get; init; }
}

/// <summary>How the picture moves. With a direction it is scrolled, without one it grows, or shrinks at a speed below 0.</summary>
public sealed record ComicsTransformAnimationParameters
{
    /// <summary>The speed at the start, in the picture's units or in its scale, per second.</summary>
    public required float startSpeed { get; init; }
    public float secondsToSlowdown { get; init; }

    /// <summary>By how much the speed falls each second.</summary>
    public float slowdownSpeed { get; init; }
    public Vector2? direction { get; init; }

    /// <returns>A movement that is as long as the page is shown.</returns>
    public IComicsPageTransformAnimation GetAnimation(float duration) =>
        direction is { } way
            ? new ScrollComicsPageAnimation(
                startSpeed,
                secondsToSlowdown,
                slowdownSpeed,
                duration,
                way.Length() > 0.00001f ? Vector2.Normalize(way) : default
            )
            : new ZoomComicsPageAnimation(startSpeed, secondsToSlowdown, slowdownSpeed, duration);
}

public enum ComicsHidingAnimation
{
    None = 0,
    Blackout = 1,
}

public enum ComicsTextHiding
{
    Fading = 0,
    Dissapearing = 1,
}

public sealed class ComicsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<ComicsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(ComicsParametersConfig parameters)
    {
        if (parameters.stories.GroupBy(story => story.id).FirstOrDefault(same => same.Count() > 1) is { } twice)
            throw new ContentException($"stories has \"{twice.Key}\" twice");
        return new ComicsConfig(parameters);
    }

    protected override IEnumerable<string> ListTextKeys(ComicsParametersConfig parameters) =>
        [
            .. parameters.stories.Select(story => story.nameId),
            .. parameters.stories.SelectMany(story => story.pages).Select(page => page.textId).OfType<string>(),
        ];

    public sealed class ComicsConfig(ComicsParametersConfig parameters) : BaseConfig(remoteConfigLoader: null), IComicsConfig
    {
        public int totalStories => parameters.stories.Length;

        public ComicsStoryParameters? GetStory(int index) => parameters.stories.ElementAtOrDefault(index);

        public ComicsParametersConfig GetCommonConfig() => parameters;
    }
}
