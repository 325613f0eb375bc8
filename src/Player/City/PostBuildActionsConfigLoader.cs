/*
 * Turns the list of what follows a finished house into entries that are read by index. The loader
 * splits each id such as "Heal_1" into house and grade while it creates the config, but leaves the
 * settings as text. The two attributes read typed ids out of the same texts, and
 * BuildingGradeAttribute.Split serves both ways, so the format is defined in one place.
 */
using System.Globalization;
using System.Text.Json;
using Viruzurive.Common.Content;

namespace Viruzurive.Player.City;

/// <summary>What changes when a house is finished.</summary>
public sealed record PostBuildActionsParametersConfig(PostBuildActionParams[] actionsParams);

/// <param name="buildingGradeId">House and grade, such as "Heal_1".</param>
/// <param name="postActionSettings">A record as text. Its "type" says what happens.</param>
public sealed record PostBuildActionParams([BuildingGrade] string buildingGradeId, [PostBuildAction] string postActionSettings);

/// <summary>
/// The three getters describe the same entry when given the same index, from 0 to actionsTotal - 1.
/// Several entries may name the same house and grade.
/// </summary>
public interface IPostBuildActionsConfig
{
    int actionsTotal { get; }
    string GetBuildingNameAt(int actionIndex);
    int GetBuildingGradeAt(int actionIndex);
    string GetSettingsAt(int actionIndex);
}

public sealed class PostBuildActionsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<PostBuildActionsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(PostBuildActionsParametersConfig parameters) =>
        new PostBuildActionsConfig(parameters.actionsParams);

    public sealed class PostBuildActionsConfig(PostBuildActionParams[] actionsParams)
        : BaseConfig(remoteConfigLoader: null),
            IPostBuildActionsConfig
    {
        /// <summary>
        /// Split returns a pair or throws, so the pattern only names the two parts, and one
        /// malformed id stops the whole config from being created.
        /// </summary>
        private readonly (string Building, int Grade, string Settings)[] actions =
        [
            .. actionsParams.Select(action =>
                BuildingGradeAttribute.Split(action.buildingGradeId) is var (building, grade)
                    ? (building, grade, action.postActionSettings)
                    : default
            ),
        ];

        public int actionsTotal => actions.Length;

        public string GetBuildingNameAt(int actionIndex) => actions[actionIndex].Building;

        /// <summary>
        /// The number as written, so "Heal_1" gives 1, whereas IBuildingConfig would count that
        /// grade as 0.
        /// </summary>
        public int GetBuildingGradeAt(int actionIndex) => actions[actionIndex].Grade;

        public string GetSettingsAt(int actionIndex) => actions[actionIndex].Settings;
    }
}

/// <summary>Marks a house and its grade, such as "Heal_1".</summary>
public sealed class BuildingGradeAttribute : HoldsIdsAttribute
{
    /// <summary>
    /// The grade must be readable too, but only the house becomes an id.
    /// </summary>
    public override object Read(string text) => new Id<Kind.Building>(Split(text).Building);

    /// <summary>
    /// NumberStyles.None allows digits alone: "Heal_-1" and "Heal_ 1" are refused, as are "Heal",
    /// "Heal_1_2" and a number too large for an int.
    /// </summary>
    public static (string Building, int Grade) Split(string text) =>
        text.Split('_') is [var building, var grade] && int.TryParse(grade, NumberStyles.None, CultureInfo.InvariantCulture, out int number)
            ? (building, number)
            : throw new ContentException($"\"{text}\" is no house with a grade, such as \"Heal_1\".");
}

/// <summary>Marks what happens when a house is finished.</summary>
public sealed class PostBuildActionAttribute : HoldsIdsAttribute
{
    /// <summary>
    /// Gives the hero's id and then an array of currency ids: a "res" of "a;b;" yields a and b, and
    /// a missing one yields an empty array.
    /// </summary>
    public override object Read(string text)
    {
        try
        {
            using JsonDocument settings = JsonDocument.Parse(text);
            return new object[]
            {
                new Id<Kind.Hero>(TextOf(settings, "heroId")),
                TextOf(settings, "res")
                    .Split(';', StringSplitOptions.RemoveEmptyEntries)
                    .Select(name => new Id<Kind.Currency>(name))
                    .ToArray(),
            };
        }
        catch (JsonException wrong)
        {
            // Malformed JSON is reported as an error of the content, like a bad house id, with the
            // cause kept inside.
            throw new ContentException(wrong.Message, wrong);
        }
    }

    /// <summary>
    /// A missing property and a JSON null both give empty text. The root must be an object and the
    /// value a string, or the JSON library throws.
    /// </summary>
    private static string TextOf(JsonDocument settings, string name) =>
        settings.RootElement.TryGetProperty(name, out JsonElement value) ? value.GetString() ?? "" : "";
}
