/*
 * Replays the other player's turn from commands fetched from the server. AiMultiplayerEnemyNode
 * asks RemoteUserCommandsReader for commands and hands them to RemoteUserCommandsProcessor, which
 * gives them one by one to the handler for their type. A handler reports back through its
 * callback, and that starts the next command. When the queue runs dry before the turn has ended,
 * the node asks the server again; when the turn ends, its coroutine stops waiting. Handlers have
 * to be added to the processor before their commands arrive, or those commands are skipped.
 */
using Viruzurive.Battle.Ai;
using Viruzurive.Core.Device;
using Viruzurive.Player.Online;

namespace Viruzurive.Metagame.Duels.Multiplayer;

/// <summary>A command that says what the other player has done.</summary>
public interface IRemoteUserCommand
{
    int commandOrder { get; }
    int commandType { get; }
    string commandArgs { get; }
}

public interface IRemoteUserCommandsResponseParser
{
    /// <returns>None when there is nothing, or nothing readable.</returns>
    IReadOnlyList<IRemoteUserCommand>? Decode(string serverResponse);
}

public sealed class RemoteUserCommandsResponseParser : ObjectUnderProfiler, IRemoteUserCommandsResponseParser
{
    public IReadOnlyList<IRemoteUserCommand>? Decode(string serverResponse)
    {
        // An empty answer is the normal sign that nothing has happened, so it gives null without
        // the warning that unreadable text gets.
        if (serverResponse.Length == 0)
            return null;
        if (ServerAnswer.TryRead(serverResponse, out CommandRecord[]? commands, out string fault))
            return [.. commands.Select(static one => new RemoteUserCommand(one.order, one.type, one.args))];
        Log.Warning($"RemoteUserCommandsResponseParser.Decode ~ unreadable: {fault}");
        return null;
    }

    public sealed record CommandRecord(int order, int type, string args);

    public sealed record RemoteUserCommand(int commandOrder, int commandType, string commandArgs) : IRemoteUserCommand;
}

public delegate void RemoteUserCommandsReceivedDelegate(bool success, IReadOnlyList<IRemoteUserCommand>? commands);

public interface IRemoteUserCommandsReader
{
    void ReadCommands(string battleId, RemoteUserCommandsReceivedDelegate receivedCallback);
}

public sealed class RemoteUserCommandsReader(IGameServerRequest request, IRemoteUserCommandsResponseParser responseParser)
    : ObjectUnderProfiler,
        IRemoteUserCommandsReader
{
    private const int TimeoutSeconds = 60;

    /// <summary>
    /// A null list with success true means that the request worked but brought no commands; with
    /// success false, nothing was decoded at all.
    /// </summary>
    public void ReadCommands(string battleId, RemoteUserCommandsReceivedDelegate receivedCallback) =>
        request.Send("get_commands", ServerText.Write(new { battle_id = battleId }), TimeoutSeconds, true, (success, json) =>
            receivedCallback(success, success ? responseParser.Decode(json) : null)
        );
}

/// <summary>Repeats one kind of thing that the other player has done.</summary>
public interface IRemoteUserCommandHandler
{
    int commandType { get; }

    /// <param name="appliedCallback">Has to be called, also when nothing could be done.</param>
    void Process(string commandArgs, AiContext context, AiService service, Action appliedCallback);
}

public sealed class MoveRemoteUserUnitCommandHandler(ICoroutineStarter coroutineStarter) : ObjectUnderProfiler, IRemoteUserCommandHandler
{
    /// <summary>
    /// Stands at the end of the caster's name but not in the unit id that is sent: unit_id "7"
    /// matches a caster named "7:MULT".
    /// </summary>
    private const string OtherPlayersHero = ":MULT";

    public int commandType => RemoteUserCommandType.MOVE_UNIT;

    public void Process(string commandArgs, AiContext context, AiService service, Action appliedCallback)
    {
        // A move is shown only for the unit whose turn it is here. Readable arguments for another
        // unit are dropped with the warning below.
        if (ServerAnswer.TryRead(commandArgs, out MoveRecord? move) && context.caster.name == move.unit_id + OtherPlayersHero)
        {
            // The callback is handed to the starter and must not be called here as well: a second
            // call would take the next command from the queue twice over, and two commands would
            // overlap.
            coroutineStarter.StartCoroutine(
                service.ShowMove([.. move.path.Select(static cell => new IntVector2(cell.x, cell.y))], context.caster),
                appliedCallback
            );
            return;
        }
        Log.Warning($"MoveRemoteUserUnitCommandHandler.Process ~ [{context.caster.name}] is at turn and can't go this way: {commandArgs}");
        // The processor goes on only through this callback, so a dropped move has to call it too,
        // or the turn would hang.
        appliedCallback();
    }
}

/// <param name="turnFinished">Whether the other player's turn has ended. If not, he goes on.</param>
public delegate void RemoteUserCommandsProcessedDelegate(bool turnFinished, AiContext context, AiService service);

public interface IRemoteUserCommandsProcessor
{
    void Process(
        IReadOnlyList<IRemoteUserCommand>? commands,
        AiContext context,
        AiService service,
        RemoteUserCommandsProcessedDelegate processedCallback
    );
}

/// <summary>
/// Repeats the other player's commands, one after the other, until his turn ends. Commands that follow the end of his turn wait for his
/// next one.
/// </summary>
public sealed class RemoteUserCommandsProcessor : ObjectUnderProfiler, IRemoteUserCommandsProcessor
{
    private readonly Dictionary<int, IRemoteUserCommandHandler> handlers = [];
    private readonly Queue<IRemoteUserCommand> waiting = new();

    /// <summary>
    /// Each command type can have one handler; adding a second for the same type throws an
    /// ArgumentException.
    /// </summary>
    public void AddCommandHandler(IRemoteUserCommandHandler handler) => handlers.Add(handler.commandType, handler);

    public void Process(
        IReadOnlyList<IRemoteUserCommand>? commands,
        AiContext context,
        AiService service,
        RemoteUserCommandsProcessedDelegate processedCallback
    )
    {
        // New commands go behind those left from an earlier call. Null adds nothing, but the queue
        // is still worked through.
        foreach (IRemoteUserCommand command in commands ?? [])
            waiting.Enqueue(command);
        GoOn();

        void GoOn()
        {
            // Take the queue move, finish, move. The first pass starts the move and returns; its
            // callback enters GoOn again, which takes the finish and reports true. The second move
            // stays in the queue for the next call of Process.
            while (waiting.TryDequeue(out IRemoteUserCommand? command))
            {
                // Handlers are looked up before the end of the turn is checked, so one registered
                // for FINISH_TURN would swallow it and the turn would not end here.
                if (handlers.TryGetValue(command.commandType, out IRemoteUserCommandHandler? handler))
                {
                    handler.Process(command.commandArgs, context, service, GoOn);
                    return;
                }
                if (command.commandType == RemoteUserCommandType.FINISH_TURN)
                {
                    processedCallback(true, context, service);
                    return;
                }
                // An unknown command is passed over and the loop takes the next, so it can't block
                // those behind it.
                Log.Warning(
                    $"RemoteUserCommandsProcessor.Process ~ nobody knows what this is: {command.commandType} {command.commandArgs}"
                );
            }
            processedCallback(false, context, service);
        }
    }
}

/// <summary>Plays the units of the other player: it waits for his commands, and repeats them.</summary>
public sealed class AiMultiplayerEnemyNode(IRemoteUserCommandsReader commandsReader, IRemoteUserCommandsProcessor commandsProcessor)
    : AiNode
{
    /// <summary>
    /// Keeps Action waiting. The end of the turn and Stop both clear it, and an answer that arrives
    /// afterwards is dropped.
    /// </summary>
    private bool running;

    /// <summary>
    /// Read anew for every request, so it has to be set before Action starts.
    /// </summary>
    public string battleId { get; set; } = "";

    public override IEnumerator Action(AiContext context, AiService service, Action<AiNode?, AiDebugNode?> onDone)
    {
        // Has to come before Read, which ignores answers while this is false.
        running = true;
        Read(context, service);
        while (running)
            yield return null;
        yield return base.Action(context, service, onDone);
    }

    /// <summary>Stops asking for commands, since the battle is over.</summary>
    public void Stop() => running = false;

    private void Read(AiContext context, AiService service) => commandsReader.ReadCommands(battleId, (success, commands) =>
        {
            if (!running)
                return;
            // Success without commands is processed as well, because commands from before may
            // still be waiting in the processor. A failed request is simply sent again.
            if (success)
                commandsProcessor.Process(commands, context, service, TurnProcessed);
            else
                Read(context, service);
        });

    private void TurnProcessed(bool turnFinished, AiContext context, AiService service)
    {
        // If Stop was called while a command was being shown, the flag is already false and no
        // further request goes out.
        if (turnFinished)
            running = false;
        else if (running)
            Read(context, service);
    }
}
