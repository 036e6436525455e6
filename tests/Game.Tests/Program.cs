using Pelorin.Tests.Savegame;

// The tests run in a host of their own. This is for those that need a program to kill.
if (args is ["save-without-pause", var folder])
{
    SaveWithoutPause.Run(folder);
}
