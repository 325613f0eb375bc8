/*
 * Loads the reminder settings and checks them before anything can use them. CreateConfig rejects
 * bad content with a ContentException, then wraps the parameters in a NotificationsConfig that
 * finds settings by id. ListTextKeys names the text keys that the settings refer to.
 */
using Viruzurive.Common.Content;

namespace Viruzurive.PlayerView.Messages.Reminders;

public interface INotificationsConfig : IConfig
{
    /// <summary>The seconds of absence after which reminders come, the shortest first.</summary>
    IReadOnlyList<int> returnToGameNotificationIntervals { get; }

    /// <exception cref="KeyNotFoundException"/>
    NotificationParameters GetNotificationSettings(string id);
}

public sealed record NotificationsParametersConfig
{
    public required NotificationParameters[] conditionNotifications { get; init; }
    /// <summary>
    /// May be left out; the list is then empty and CreateConfig asks for no "time_" entries.
    /// </summary>
    public int[] returnToGameNotificationsTimeIntervals { get; init; } = [];
}

public sealed record NotificationParameters
{
    [OwnId<Kind.Reminder>]
    public required string id { get; init; }
    public required string messageId { get; init; }
    public string soundName { get; init; } = "";
    public string smallIconName { get; init; } = "";

    /// <summary>The fighter whose portrait stands beside the text.</summary>
    public string largeIconName { get; init; } = "";
}

public sealed class NotificationsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<NotificationsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(NotificationsParametersConfig parameters)
    {
        // Must precede the wrapping, as ToDictionary would throw on a repeated id too, but without
        // this message. Only the first repeated id is named.
        if (parameters.conditionNotifications.GroupBy(one => one.id).FirstOrDefault(same => same.Count() > 1) is { } twice)
            throw new ContentException($"conditionNotifications has \"{twice.Key}\" twice");
        // Ids count from 1 by position and do not contain the seconds. Three intervals need
        // "time_1", "time_2" and "time_3", so whoever adds an interval must add an entry as well.
        for (int i = 1; i <= parameters.returnToGameNotificationsTimeIntervals.Length; i++)
            if (parameters.conditionNotifications.All(one => one.id != $"time_{i}"))
                throw new ContentException($"conditionNotifications lacks \"time_{i}\"");
        return new NotificationsConfig(parameters);
    }

    protected override IEnumerable<string> ListTextKeys(NotificationsParametersConfig parameters) =>
        parameters.conditionNotifications.Select(one => one.messageId);

    private sealed class NotificationsConfig(NotificationsParametersConfig parameters)
        : BaseConfig(remoteConfigLoader: null),
            INotificationsConfig
    {
        private readonly Dictionary<string, NotificationParameters> notifications = parameters.conditionNotifications.ToDictionary(one =>
            one.id
        );

        /// <summary>
        /// Hands out the configured array in its own order. The order is not checked when loading,
        /// so the content must keep the shortest first.
        /// </summary>
        public IReadOnlyList<int> returnToGameNotificationIntervals => parameters.returnToGameNotificationsTimeIntervals;

        /// <summary>
        /// The indexer throws for an unknown id, as the interface announces. Ids must match
        /// exactly, including case.
        /// </summary>
        public NotificationParameters GetNotificationSettings(string id) => notifications[id];
    }
}
