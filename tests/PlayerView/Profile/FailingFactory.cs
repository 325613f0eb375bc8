/*
 * Supplies a disk that answers the first read of "survival" with null and passes everything else
 * on to a LocalDisk. The list Reads belongs to the factory and is shared with each disk it makes,
 * so the failure happens once for the factory, even if another disk is created after a reload.
 * Apart from the disk and the type of the user info storage, the factory refuses every request
 * with NotSupportedException.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Profile.Accounts;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Records;

namespace Viruzurive.Tests.PlayerView.Profile;

/// <summary>A client mode whose disk fails once to read the survival section.</summary>
internal sealed class FailingFactory : INetModeEntitiesFactory
{
    /// <summary>
    /// Holds the collections in the order in which they were asked for, failed and repeated reads
    /// included. The disk also uses it to know whether it has already failed.
    /// </summary>
    public List<string> Reads { get; } = [];

    /// <summary>
    /// The LocalDisk works on the registered preferences, so these must be among the services
    /// before a disk is requested.
    /// </summary>
    public IDeviceDisk CreateModeDisk(IGameServicesProvider servicesProvider) =>
        new Disk(new(servicesProvider.Require<IPreferences>()), Reads);

    public Type GetUserInfoStorageType() => typeof(UserInfoServerStorage);

    /// <summary>
    /// Throws like the other requests below, so that code which comes to need more than the disk
    /// stops at once instead of going on with an empty answer.
    /// </summary>
    public IClientModeEntitiesLoader GetCommonServerEntitiesLoader() => throw new NotSupportedException();

    public IServerTimeProvider CreateServerTimeProvider(IGameServicesProvider servicesProvider) => throw new NotSupportedException();

    public IGameServerUserIdProvider CreateUserIdProvider(IGameServicesProvider servicesProvider) => throw new NotSupportedException();

    public IChangeCityNameRequest CreateChangeCityNameRequest(IGameServicesProvider servicesProvider) => throw new NotSupportedException();

    public IClientModeEntitiesLoader GetCommonPvpModeEntitiesLoader() => throw new NotSupportedException();

    public IClientModeEntitiesLoader GetMetagameServerEntitiesLoader() => throw new NotSupportedException();

    public IClientModeEntitiesLoader GetWarmodePvpModeEntitiesLoader() => throw new NotSupportedException();

    public IRecordsRequestsSender CreateRecordsRequestsSender(IGameServicesProvider servicesProvider) => throw new NotSupportedException();

    public IRecordsReporter CreateUserRecordsReporter(IGameServicesProvider servicesProvider) => throw new NotSupportedException();

    public ISocialNetworkAccount CreateSocialNetworkAccountEntity(IGameServicesProvider servicesProvider) =>
        throw new NotSupportedException();

    public void AddConnectSocialNetworkEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) =>
        throw new NotSupportedException();

    private sealed class Disk(LocalDisk disk, List<string> reads) : IDeviceDisk
    {
        /// <summary>
        /// Subscribers are handed to the inner disk, which does the flushing, so nothing has to be
        /// raised here.
        /// </summary>
        public event DataFlushedToDiskDelegate OnDataFlushed
        {
            add => disk.OnDataFlushed += value;
            remove => disk.OnDataFlushed -= value;
        }

        public IPreferences preferences => disk.preferences;

        public void Read(string collection, DataReadFromDiskDelegate? readCallback)
        {
            // Has to be worked out before the read is noted, or the list would already contain the
            // name and nothing would fail. The first read of "survival" gets null, the second
            // finds the name in the list and reaches the real disk.
            bool fails = collection == "survival" && !reads.Contains(collection);
            reads.Add(collection);
            // The failure reaches the caller through the usual callback with null in place of
            // data. The inner disk isn't touched, so the stored section stays readable for the
            // next attempt.
            if (fails)
                readCallback?.Invoke(null);
            else
                disk.Read(collection, readCallback);
        }

        public void WriteToBuffer(string collection, string key, string value) => disk.WriteToBuffer(collection, key, value);

        public void Flush() => disk.Flush();

        public void Clear(IEnumerable<string> collections, DataClearedFromDiskDelegate? clearedCallback) =>
            disk.Clear(collections, clearedCallback);
    }
}
