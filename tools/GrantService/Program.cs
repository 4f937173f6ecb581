/*
 * Starts a grant server, writes its settings into the data folder and prints the code to tap, then
 * waits until the process is ended. Returns 2 for arguments it can't read and 1 when the listener,
 * a file or a permission fails.
 */
using System.Net;
using GrantService;

const int Port = 8887;
if (args is not ([] or ["--data", _]))
{
    Console.Error.WriteLine("Options:\n  --data DIR   the folder of the player's files, where the game was told the same");
    return 2;
}

var own = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
try
{
    using var server = new GrantServer(Path.Combine(own, "KestrandGrants"), Port, static () => DateTime.UtcNow);
    server.Settings.Write(args is [_, var data] ? data : Path.Combine(own, "Kestrand"));
    Console.WriteLine($"Start the game and tap {server.Code} on the title: 1 is the left third, 2 the middle, 3 the right.");
    Console.WriteLine($"The grant holds for {GrantServer.DaysOfAGrant} days. Ctrl+C ends this service.");
    // Leaving this block would dispose the server, so the wait has no end.
    await Task.Delay(Timeout.Infinite);
    return 0;
}
catch (Exception error) when (error is HttpListenerException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
