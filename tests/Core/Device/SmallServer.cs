using System.Collections.Specialized;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Viruzurive.Tests.Core.Device;

/// <summary>A page on this machine. Whoever answers with none keeps the caller waiting until the server ends.</summary>
internal sealed class SmallServer : IDisposable
{
    public delegate string? Answer(string path, NameValueCollection headers, string body);

    private readonly HttpListener listener = new();
    private readonly Answer answer;

    public SmallServer(Answer answer)
    {
        this.answer = answer;
        using (TcpListener free = new(IPAddress.Loopback, 0))
        {
            free.Start();
            address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
        }
        listener.Prefixes.Add(address + "/");
        listener.Start();
        _ = Serve();
    }

    public string address { get; }

    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                HttpListenerContext call = await listener.GetContextAsync();
                using StreamReader reader = new(call.Request.InputStream, Encoding.UTF8);
                if (answer(call.Request.Url!.PathAndQuery, call.Request.Headers, await reader.ReadToEndAsync()) is not { } text) continue;
                await call.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(text));
                call.Response.Close();
            }
        }
        catch (Exception fault) when (fault is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }
}
