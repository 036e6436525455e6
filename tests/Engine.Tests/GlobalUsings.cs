global using Vostrel.Engine.Logging;
